import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import {
	type FieldValues,
	type FormViewOptions,
	setContent,
	type TextField,
} from "paneworks";
import { closeKeyboard } from "platform/keyboard";
import { currentCountryIsItaly } from "../../core/country/countries";
import { l } from "../../core/country/localizations";
import dayjs from "../../core/helpers/dates";
import { toBoolean } from "../../core/helpers/dev";
import { sendCovered } from "../../core/requests/sendCovered";
import CoreFormView from "../../core/views/CoreFormView";
import type FidelityCard from "../../loyalty/FidelityCard";
import { checkCard } from "../checkCard";
import { register } from "../register";
import type SignUp from "../SignUp";
import DataTreatmentView from "./DataTreatmentView";
import form_signup from "./form_signup";
import { getPasswordLabels, type PasswordLabels } from "./newPassword";
import { openPrivacyPolicy } from "./openPrivacyPolicy";
import PreviousOrdersField from "./PreviousOrdersField";
import {
	createCardQuestion,
	createPrivacyCheck,
	createSubscription,
} from "./signUpChoices";
import { createSignUpFields, type SignUpChoice } from "./signUpFields";
import { findStage, type SignUpStage, showStage } from "./signUpStages";
import "../../core/views/pageForm.css";
import "./FormSignUpView.css";

interface FormSignUpViewOptions
	extends FormViewOptions,
		SignUpChoice,
		Partial<PasswordLabels> {
	model: SignUp;
}

/** Opens an account, with the loyalty card that she has, a new one or none. Raises "signup" then. */
export default class FormSignUpView extends CoreFormView<FormSignUpViewOptions> {
	/** How far the check of her card has come. */
	step = requireClass("FidelityCard").FIDELITY_ASK_STEP_1;
	#isSending = false;
	#fields = createSignUpFields({
		...getPasswordLabels("SIGNUP"),
		...this.options,
	});
	#ask = createCardQuestion();
	#subscription = createSubscription();
	#privacy = createPrivacyCheck();
	#consents = new DataTreatmentView({
		parent: this,
		profilingField: "newsletterProfiling",
		newsletterField: "newsletter",
		disabled: true,
		invalid: true,
	});

	constructor(options: FormSignUpViewOptions) {
		super(options);
		this.debounce("onContinueButtonClick");
		this.debounce("onFidelitySubscriptionLinkClick");
		this.listenTo(this.#ask, "change", this.onFidelityAskChange);
		this.listenTo(this.#privacy, "change", this.onFlagPrivacyChange);
		this.listenTo(this.#privacy, "click:link", () =>
			openPrivacyPolicy(this.getState()),
		);
	}

	override defaults(): FormSignUpViewOptions {
		const { model } = this.options;
		return { ...super.defaults(), model, scrollPan: env.SCROLL_PAN };
	}

	override addClass(): string {
		return "signup-view signup-form page-form";
	}

	override events(): EventTable {
		return {
			"click .js-continue": "onContinueButtonClick",
			"click .js-description a": (event) => {
				event.preventDefault();
				this.onFidelitySubscriptionLinkClick(event);
			},
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, form_signup());
		for (const { part, view } of this.#fields)
			this.showSubView(view.getFieldName(), view, `.js-${part}`);
		this.showSubView("ask", this.#ask, ".js-ask");
		this.showSubView("subscription", this.#subscription, ".js-subscription");
		this.createSubView(
			"previousOrders",
			PreviousOrdersField,
			{},
			".js-previousOrders",
		);
		this.showSubView("privacy", this.#privacy, ".js-privacy");
		this.showSubView("consents", this.#consents, ".js-privacy");
		this.#showStage();
	}

	getStage(): SignUpStage {
		const answer = this.#ask.getValue();
		return findStage({
			asksForCard: currentCountryIsItaly(),
			hasCard: answer === undefined ? null : toBoolean(answer),
			step: this.step,
		});
	}

	/** What was wrong with the card is none of the account's business. */
	onFidelityAskChange(): void {
		for (const field of ["email", "mobilePhone"])
			for (const target of this.findField(field))
				this.onInputChange({ target });
		this.#showStage();
	}

	/** A new card is for whoever has none and wants one, whatever she ticked on the way. */
	override getFieldsValue(): FieldValues {
		const values = super.getFieldsValue();
		const { birthDate, privacy, fidelityServiceSubscription } = values;
		const getsCard =
			this.getStage() === "newcomer" && toBoolean(fidelityServiceSubscription);
		delete values.fidelityAsk;
		delete values.fidelityCardNumber;
		return {
			...values,
			birthDate: birthDate && dayjs(String(birthDate)).toHybrisString(),
			privacy: toBoolean(privacy),
			fidelityServiceSubscription: getsCard,
			newFidelityCard: getsCard,
			notFidelityService: !getsCard,
			...this.#consents.getValues(),
		};
	}

	/** The keyboard's enter does what the button does that shows. */
	override onSubmit(values: FieldValues): void {
		const stage = this.getStage();
		if (stage === "card" || stage === "mismatch") this.onContinueButtonClick();
		else if (stage !== "question") this.#register(values);
	}

	/** A card that goes by another name is hers when her address or her phone says so. */
	onContinueButtonClick(): void {
		const { firstName, lastName, fidelityCardNumber, email, mobilePhone } =
			super.getFieldsValue() as Record<string, string>;
		const { step } = this;
		const contact = this.getStage() === "mismatch" && { email, mobilePhone };
		const names = { firstName, lastName, fidelityCardNumber };
		const card = create("FidelityCard", { ...names, ...contact });
		const isComplete = card.isValid({ fidelityAskStep: step });
		this.onInvalid(card);
		if (!isComplete) return;
		closeKeyboard();
		checkCard(card, (isHers) => {
			const { FIDELITY_ASK_STEP_2, FIDELITY_ASK_STEP_3 } =
				requireClass("FidelityCard");
			this.step = isHers ? FIDELITY_ASK_STEP_3 : FIDELITY_ASK_STEP_2;
			if (isHers) this.#keepCard(card);
			this.#showStage();
			this.scrollToInvalidField(this.findField("fidelityCardNumber"));
			const [news] = this.$(isHers ? ".js-email" : ".js-mismatch");
			news?.focus({ preventScroll: true });
		});
	}

	/** The answers go with the tick. */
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

	/** From now on it can't be another one. */
	#keepCard(card: FidelityCard): void {
		this.options.model.set({
			pkConsumer: card.get("PKConsumer"),
			fidelityCardNumber: card.get("code") ?? card.get("fidelityCardNumber"),
		});
		this.getSubView<TextField>("fidelityCardNumber")?.disabled(true);
	}

	#register(values: FieldValues): void {
		const newcomer = this.options.model;
		newcomer.set(values);
		if (this.#isSending || !newcomer.isValid()) return;
		this.#isSending = true;
		closeKeyboard();
		sendCovered(
			(_handlers, done) => register(newcomer, done),
			() => {
				const { pubsub } = context;
				const { notFidelityService: fidelityService } = newcomer.attributes;
				pubsub.trigger("notify", l("SIGNUP->SUCCESS_MESSAGE"));
				pubsub.trigger("analytics", "signup_action", { fidelityService });
				this.trigger("signup");
			},
			() => {
				this.#isSending = false;
			},
		);
	}

	#showStage(): void {
		showStage(this.el, this.getStage());
	}
}
