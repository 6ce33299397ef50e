/*
 * Guides a newcomer through an optional card check and then registers the customer. What is
 * visible follows from a stage, computed anew by `getStage` from the country, the answer to the
 * card question and `step`; whoever changes one of these must call `#showStage` afterwards.
 * "Continue" sends the card to `checkCard`, whose result moves `step` on and, for a proven owner,
 * stores the card in the model. Submitting in a later stage copies the values into the same model,
 * validates it and sends it once.
 */
import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import {
	CheckboxField,
	type Content,
	type FieldValues,
	type FormViewOptions,
	setContent,
	type TextField,
} from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import { once } from "../../core/requests/once";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreFormView from "../../core/views/CoreFormView";
import PrivacyCheck, { privacyText } from "../../core/views/PrivacyCheck";
import ViewParts from "../../core/views/ViewParts";
import type FidelityCard from "../../loyalty/FidelityCard";
import { checkCard } from "../checkCard";
import { register } from "../register";
import type SignUp from "../SignUp";
import DataTreatmentView from "./DataTreatmentView";
import form_signup from "./form_signup";
import PreviousOrdersField from "./PreviousOrdersField";
import { createCardQuestion } from "./signUpChoices";
import { createSignUpFields } from "./signUpFields";
import {
	getSignUpLabels,
	SIGN_UP_CHOICE,
	type SignUpChoice,
	type SignUpLabels,
} from "./signUpOptions";
import { findStage, type SignUpStage, showStage } from "./signUpStages";
import { toRegistration } from "./signUpValues";
import "./FormSignUpView.css";

interface SignUpFormOptions
	extends FormViewOptions,
		SignUpChoice,
		SignUpLabels {
	model: SignUp;
}

/**
 * Callers have to pass only the model; the constructor supplies the rest.
 */
type FormSignUpViewOptions = Partial<SignUpFormOptions> &
	Pick<SignUpFormOptions, "model">;

/**
 * Registers a customer, with the loyalty card that the customer already has, with a new one or
 * with none. Raises "signup" after success.
 */
export default class FormSignUpView extends CoreFormView<SignUpFormOptions> {
	/** How far the check of the loyalty card has come, in the steps of `FidelityCard`. */
	step = requireClass("FidelityCard").FIDELITY_ASK_STEP_1;
	readonly #sendOnce = once();
	#parts = new ViewParts(this.el);
	/**
	 * Built from the complete options, which the constructor has merged before any field
	 * initialiser runs.
	 */
	#fields = createSignUpFields(this.options);
	#ask = createCardQuestion(this.options);
	#privacy = new PrivacyCheck({
		label: privacyText(
			this.options.privacyPolicyLabel,
			this.options.privacyPolicyButtonLabel,
		),
	});
	/**
	 * Starts locked, to match the privacy box, which hasn't been ticked yet.
	 */
	#consents = new DataTreatmentView({
		parent: this,
		profilingField: "newsletterProfiling",
		newsletterField: "newsletter",
		disabled: true,
		invalid: true,
	});

	constructor(options: FormSignUpViewOptions) {
		// Later spreads win, so a caller can replace any default or label. An option passed
		// explicitly as `undefined` also replaces its default in this merge.
		super({ ...SIGN_UP_CHOICE, ...getSignUpLabels(), ...options });
		this.debounce("onContinueButtonClick");
		this.debounce("onFidelitySubscriptionLinkClick");
		this.listenTo(this.#ask, "change", this.onFidelityAskChange);
		this.listenTo(this.#privacy, "change", this.onFlagPrivacyChange);
	}

	override addClass(): string {
		return "signup-view signup-form";
	}

	override events(): EventTable {
		return {
			"click .js-continue": "onContinueButtonClick",
			"click .js-description a": (event) => {
				// The browser follows the link unless it is stopped during the event itself, and
				// the debounced method may run too late for that.
				event.preventDefault();
				this.onFidelitySubscriptionLinkClick(event);
			},
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		const { options } = this;
		setContent(this.el, form_signup(options));
		for (const { part, view } of this.#fields)
			this.showSubView(view.getFieldName(), view, `.js-${part}`);
		if (options.fidelityAsk) this.showSubView("ask", this.#ask, ".js-ask");
		// The box sits beside the phone number, so it needs that field as well as its own option.
		if (options.newsletterSMSCheckbox && options.mobilePhone)
			this.#showBox("flagNewsletterSMS", options.newsletterSMSLabel, "phone");
		if (options.fidelityServiceSubscription)
			this.#showBox(
				"fidelityServiceSubscription",
				options.fidelityServiceSubscriptionLabel,
				"subscription",
			);
		if (options.previousOrders)
			this.createSubView(
				"previousOrders",
				PreviousOrdersField,
				{ previousOrderLabel: options.previousOrderLabel },
				".js-previousOrders",
			);
		this.showSubView("privacy", this.#privacy, ".js-privacy");
		if (options.dataTreatment)
			this.showSubView("consents", this.#consents, ".js-privacy");
		// Comes last, because the stage shows and hides the parts that were filled above.
		this.#showStage();
	}

	getStage(): SignUpStage {
		// Three outcomes matter: `undefined` from an unanswered question becomes `null`, an answer
		// becomes a boolean, and a form that doesn't ask counts as "no card". Treating
		// "unanswered" as "no" would skip the question.
		const answer = this.options.fidelityAsk ? this.#ask.getValue() : false;
		return findStage({
			hasCards: currentCountryIsItaly(),
			hasCard: answer === undefined ? null : toBoolean(answer),
			step: this.step,
		});
	}

	/** Also clears the faults that the check of the card has left on the contact fields. */
	onFidelityAskChange(): void {
		for (const field of ["email", "mobilePhone"])
			for (const target of this.findField(field))
				this.onInputChange({ target });
		this.#showStage();
	}

	override getFieldsValue(): FieldValues {
		const { options } = this;
		// A new card can be ordered only in the "newcomer" stage. The flag keeps a box that was
		// ticked before the answer changed from being sent.
		const canGetCard = this.getStage() === "newcomer";
		return {
			...toRegistration(super.getFieldsValue(), options, canGetCard),
			...(options.dataTreatment && this.#consents.getValues()),
		};
	}

	/**
	 * Doesn't mark the consents while they are locked: the box above them must be ticked first, and
	 * is marked itself.
	 */
	override invalidateField(name: string, message?: Content): void {
		if (!this.findField(name).is(":disabled"))
			super.invalidateField(name, message);
	}

	/** The enter key does the same as the visible button. */
	override onSubmit(values: FieldValues): void {
		const stage = this.getStage();
		// In the "question" stage neither branch applies, so enter does nothing until the card
		// question is answered.
		if (stage === "card" || stage === "mismatch") this.onContinueButtonClick();
		else if (stage !== "question") this.#register(values);
	}

	/** When the name doesn't match the card, the email address or the phone number can prove the owner. */
	onContinueButtonClick(): void {
		// Takes the raw values from the base class, because the override converts them for the
		// registration.
		const { firstName, lastName, fidelityCardNumber, email, mobilePhone } =
			super.getFieldsValue() as Record<string, string>;
		const { step } = this;
		// Outside the "mismatch" stage this is `false` and adds nothing to the card, so the first
		// check rests on the name and the number alone.
		const contact = this.getStage() === "mismatch" && { email, mobilePhone };
		const names = {
			firstName,
			lastName,
			// Customers type the number in groups, as the card shows it.
			fidelityCardNumber: fidelityCardNumber?.replace(/\s/g, ""),
		};
		const card = create("FidelityCard", { ...names, ...contact });
		// `step` decides what the card must contain, so it has to be the step from before the
		// check.
		const isComplete = card.isValid({ fidelityAskStep: step });
		this.onInvalid(card);
		if (!isComplete) return;
		closeKeyboard();
		checkCard(card, (isOwner) => {
			const { FIDELITY_ASK_STEP_2, FIDELITY_ASK_STEP_3 } =
				requireClass("FidelityCard");
			// `step` must be set before `#showStage`, which reads it. A failed proof leads to step
			// 2, where the customer can press "Continue" again with an email address or a phone
			// number.
			this.step = isOwner ? FIDELITY_ASK_STEP_3 : FIDELITY_ASK_STEP_2;
			if (isOwner) this.#keepCard(card);
			this.#showStage();
			for (const field of this.findField("fidelityCardNumber"))
				this.scrollToField(field);
			// The part to focus becomes visible only with the new stage, so this has to follow
			// `#showStage`.
			const [next] = this.$(isOwner ? ".js-email" : ".js-mismatch");
			// Without `preventScroll` the focus could move the page away from the card number that
			// was just scrolled to.
			next?.focus({ preventScroll: true });
		});
	}

	/** Without the tick both consents are locked and their answers are removed. */
	onFlagPrivacyChange(value: unknown): void {
		if (toBoolean(value)) this.#consents.enable();
		else this.#consents.disable();
	}

	onFidelitySubscriptionLinkClick(event: JQuery.TriggeredEvent): void {
		const path = event.currentTarget.getAttribute("href");
		const state = this.getState();
		requireClass("FidelityCardController").openFidelityPageByPath({
			path,
			state,
		});
	}

	/** The number can't be changed after its check. */
	#keepCard(card: FidelityCard): void {
		// Kept in the model, so that `#register` sends the card together with the form's values.
		// The code returned by the check comes first, and the typed number is used only if there
		// is none.
		this.options.model.set({
			pkConsumer: card.get("PKConsumer"),
			fidelityCardNumber: card.get("code") ?? card.get("fidelityCardNumber"),
		});
		this.getSubView<TextField>("fidelityCardNumber")?.disabled(true);
	}

	#register(values: FieldValues): void {
		const { model: newcomer, ...choice } = this.options;
		// The values must be in the model before `isValid`, which judges the model and not the
		// form.
		newcomer.set(values);
		// A check is requested only for fields that this form shows; otherwise the customer would
		// be stopped by a fault that can't be corrected.
		const isComplete = newcomer.isValid({
			validateFiscalCode: choice.fiscalCode,
			validateMobilePhone: choice.mobilePhone,
			validatePasswordConfirmation: choice.passwordConfirmation,
		});
		// Invalid input never takes the lock, so it can be corrected and submitted again.
		if (isComplete) this.#sendOnce((release) => this.#send(newcomer, release));
	}

	/** After success `release` isn't called: the form closes, and must not be sent again. */
	#send(newcomer: SignUp, release: () => void): void {
		closeKeyboard();
		sendCovered(
			(_handlers, done) => register(newcomer, done),
			() => {
				const { pubsub } = context;
				const { notFidelityService: fidelityService } = newcomer.attributes;
				pubsub.trigger("notify", l("SIGNUP->SUCCESS_MESSAGE"));
				pubsub.trigger("analytics", "signup_action", { fidelityService });
				// Raised last, because the form may close in answer to it.
				this.trigger("signup");
			},
			release,
		);
	}

	#showBox(field: string, label: string, part: string): void {
		// The field name doubles as the name of the sub-view, so it has to be unique within the
		// form.
		const box = new CheckboxField({ field, label });
		this.showSubView(field, box, `.js-${part}`);
	}

	#showStage(): void {
		// Neither `step` nor the answer redraws the form by itself, so each method that changes
		// one of them ends up here.
		showStage(this.#parts, this.getStage());
	}
}
