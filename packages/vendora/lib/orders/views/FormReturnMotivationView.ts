/*
 * Builds the form for one piece that goes back: reasons as radio buttons, a text field and a photo
 * field. The chosen radio is looked up in the list of reasons, and that reason decides which
 * fields show and which values are handed on. On "save" the values go into the model first, and
 * "confirm" is raised if the model is then valid.
 */
import context from "ambientbox";
import type { EventTable } from "modelbase";
import {
	type FieldValues,
	type FormViewOptions,
	setContent,
	TextField,
} from "paneworks";
import { l } from "../../core/country/localizations";
import CoreFormView from "../../core/views/CoreFormView";
import ViewParts from "../../core/views/ViewParts";
import PhotoUploaderView from "../../core/views/widgets/PhotoUploaderView";
import type OrderReturnEntry from "../OrderReturnEntry";
import type ReturnReason from "../ReturnReason";
import type ReturnReasons from "../ReturnReasons";
import form_return_motivation from "./form_return_motivation";
import "./FormReturnMotivationView.css";

interface FormReturnMotivationOptions extends FormViewOptions {
	model: OrderReturnEntry;
	/**
	 * Changes the label of the button and nothing else in this form.
	 */
	isExchange?: boolean;
	returnReasons?: ReturnReasons;
	/** The photos that were taken before, in base64. */
	photos?: string[];
}

const MAX_LENGTH = 200;
const MAX_PHOTOS = 3;

/**
 * Asks why a piece goes back, and for a text and photos where the reason needs them.
 * Raises "confirm" (values).
 */
export default class FormReturnMotivationView extends CoreFormView<FormReturnMotivationOptions> {
	declare model: OrderReturnEntry;
	readonly #parts = new ViewParts(this.el);
	/**
	 * Can read this.options, because the fields of a subclass are set up after super() has
	 * returned.
	 */
	#description = new TextField({
		field: "description",
		label: l("ORDERS->RETURN_MOTIVATION_DESCRIPTION_PLACEHOLDER"),
		multiline: true,
		maxLength: MAX_LENGTH,
		invalid: true,
		value: this.options.model.get("description"),
	});
	#photos = new PhotoUploaderView({
		photos: this.options.photos,
		limit: MAX_PHOTOS,
		field: "photos",
		fieldId: "photos",
		invalid: true,
		addButtonClass: "icon-camera",
		removeButtonClass: "secondary-button",
		removeButtonLabel: l("ORDERS->REMOVE_PHOTO_BUTTON"),
	});

	constructor(options: FormReturnMotivationOptions) {
		super(options);
		this.listenTo(this, "save", this.onConfirmClick);
	}

	override defaults() {
		return {
			...super.defaults(),
			isExchange: false,
			returnReasons: context.collections.returnReasons,
			photos: [],
		};
	}

	override addClass(): string {
		return "return-motivation-form";
	}

	override events(): EventTable {
		return { "change input[type=radio]": "onChangeRadioCheck" };
	}

	override onRender(rendered: boolean): void {
		// A second pass would replace the content and set the radios back to the model's reason.
		if (rendered) return;
		const { isExchange, returnReasons } = this.options;
		const label = isExchange
			? l("ORDERS->RETURN_CONFIRMATION_AND_NEXT_BUTTON")
			: l("ORDERS->RETURN_CONFIRMATION_BUTTON");
		const reasons = returnReasons?.models ?? [];
		setContent(this.el, form_return_motivation(reasons, label));
		const code = this.model.get("motivationCode");
		// Runs before the subviews are put in, so it goes through the inputs of the template
		// alone. A model without a reason gives undefined, which equals no radio's value, so none
		// is checked.
		for (const radio of this.el.querySelectorAll("input"))
			radio.checked = radio.value === code;
		this.showSubView(
			"motivationDescription",
			this.#description,
			".js-description",
		);
		this.showSubView("photoUploader", this.#photos, ".js-photos");
		this.refreshForm(this.#getReason());
	}

	/** Shows the fields that the reason needs. Without a reason the button looks inactive. */
	refreshForm(reason: ReturnReason | undefined): void {
		const hasText = reason?.hasAdditionalText() === true;
		const hasPhotos = reason?.hasAdditionalImage() === true;
		this.#parts.show("description", hasText);
		this.#parts.show("photos", hasPhotos);
		this.toggleSaveButton(reason !== undefined);
	}

	onChangeRadioCheck(): void {
		// The reason is read inside the callback, so the fields follow the choice that holds in
		// that frame, even if it changed again after the event.
		this.requestAnimationFrame(() => this.refreshForm(this.#getReason()));
	}

	/** Leaves out a text or photos that the chosen reason doesn't ask for. */
	override getFieldsValue(): FieldValues {
		// An empty text is left out altogether, while a reason that asks for photos gives an
		// images list even when no photo was taken.
		const reason = this.#getReason();
		const { description } = super.getFieldsValue();
		return {
			motivationCode: reason?.get("code"),
			...(reason?.hasAdditionalText() && description ? { description } : {}),
			...(reason?.hasAdditionalImage() && {
				images: this.#photos.getPhotos().map(({ imageData }) => imageData),
			}),
		};
	}

	onConfirmClick(): void {
		// The button merely looks inactive without a reason, so a "save" can still arrive here.
		if (!this.#getReason()) return;
		const values = this.getFieldsValue();
		// Must come before isValid(), which checks the attributes that the model holds.
		this.model.set(values);
		if (this.model.isValid()) this.trigger("confirm", values);
	}

	#getReason(): ReturnReason | undefined {
		// Calls the inherited method, because this class's own getFieldsValue() calls #getReason()
		// and the two would never end.
		const { motivation } = super.getFieldsValue();
		const { returnReasons } = this.options;
		return returnReasons?.find((reason) => reason.get("code") === motivation);
	}
}
