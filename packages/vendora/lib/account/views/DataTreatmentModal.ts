import context from "ambientbox";
import { create } from "classbin";
import type { FieldValues, ModalViewOptions } from "paneworks";
import { l } from "../../core/country/localizations";
import { type Optional, readOptional } from "../../core/helpers/readOptional";
import { sendCovered } from "../../core/requests/sendCovered";
import BarModal from "../../core/views/BarModal";
import type UserPrivacy from "../UserPrivacy";
import type { BrandConsents } from "../UserPrivacy";
import DataTreatmentForm from "./DataTreatmentForm";

/** Called with no values when the dialog was closed without an answer. */
type Done = (error?: unknown, privacy?: UserPrivacy) => void;

interface DataTreatmentModalOptions extends ModalViewOptions {
	title?: string;
	description?: string;
	saveButtonLabel?: string;
	/** The action for which the record checks the answers. */
	customAction?: string;
	/** Whether the dialog closes once the answers are saved. It does unless this is false. */
	autoClose?: boolean;
}

/**
 * Asks for the two consents for the app's own brand. No screen of the app opens this dialog, but
 * other code can create it by its registered name.
 */
export default class DataTreatmentModal extends BarModal<
	DataTreatmentModalOptions,
	Parameters<Done>
> {
	/** Why the last try to save failed. */
	#failure: unknown;
	#form = new DataTreatmentForm({
		state: this.getState(),
		description: this.options.description,
		saveButtonLabel: this.options.saveButtonLabel,
	});

	constructor(options?: DataTreatmentModalOptions) {
		super(options);
		this.listenTo(this.#form, "submit", this.onSubmit);
	}

	/** Calls back once: with the saved record, or when the dialog closes without one. */
	static showModal(
		...args: Optional<DataTreatmentModalOptions, Done>
	): DataTreatmentModal {
		const [options = {}, done] = readOptional(args);
		const { state = context.state } = options;
		return new DataTreatmentModal({ ...options, state }).open(done);
	}

	override addClass(): string {
		return "data-treatment-modal";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.showSubView("form", this.#form, this.cache.content);
		return this;
	}

	override onCancel(): void {
		this.close();
	}

	onSubmit({ privacy, ...answers }: FieldValues): void {
		const form = this.#form;
		if (!privacy) {
			form.invalidateField("privacy", l("USERS->PRIVACY_POLICY_INVALID"));
			form.scrollToFirstInvalidField("privacy");
			return;
		}
		const { user } = context;
		if (!user) return;
		const currentProfiling = answer(user.privacy, answers);
		const answered = create("UserPrivacy", { currentProfiling });
		if (!answered.isValid({ action: this.options.customAction })) return;
		sendCovered(
			(handlers) => answered.save({ currentProfiling }, handlers),
			() => {
				user.privacy.set({ currentProfiling });
				this.answer(null, user.privacy);
				if (this.options.autoClose !== false) this.close();
			},
			(failure) => {
				this.#failure = failure;
			},
		);
	}

	override onPop(): void {
		this.answer(this.#failure);
		super.onPop();
	}

	protected override getTitle(): string {
		return this.options.title ?? l("USERS->DATA_TREATMENT_MODAL_TITLE");
	}
}

/**
 * Puts the answers for the app's own brand into the list of all brands' consents. A question
 * without a new answer keeps its old one.
 */
function answer(privacy: UserPrivacy, answers: object): BrandConsents[] {
	const all = privacy.get("currentProfiling") ?? [];
	const own = privacy.getBrandSettings() ?? { brandName: env.BRAND_CODE };
	const answered = { ...own, ...answers };
	return all.includes(own)
		? all.map((consents) => (consents === own ? answered : consents))
		: [...all, answered];
}
