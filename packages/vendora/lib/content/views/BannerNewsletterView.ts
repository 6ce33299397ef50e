import context from "ambientbox";
import { create } from "classbin";
import { CheckboxField, html, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { validator } from "../../core/helpers/validator";
import { readSuccess } from "../../core/requests/failures";
import { sendCovered } from "../../core/requests/sendCovered";
import { getUserId } from "../../core/signIn/user";
import CoreFormView from "../../core/views/CoreFormView";
import PrivacyCheck, {
	openPrivacyPolicy,
	privacyText,
} from "../../core/views/PrivacyCheck";
import { toggleActive } from "../../core/views/toggleActive";
import ViewParts from "../../core/views/ViewParts";
import BannerView, { type BannerViewOptions } from "./BannerView";
import banner_newsletter from "./banner_newsletter";
import "./BannerNewsletterView.css";

/** The name of the endpoint for subscriptions. */
const ACTION = "action_newsletter";
/** After this time a tap is over. */
const TAP_MS = 300;

/** A form for visitors without the newsletter. */
export default class BannerNewsletterView extends BannerView {
	/** Whether the form is complete and can be sent. */
	formEnabled = false;
	/**
	 * The fields from here on are set after the parent's constructor, so they can use its `el` and
	 * `model`.
	 */
	readonly #parts = new ViewParts(this.el);
	/**
	 * A private record for the form. The customer in `context.user` changes only after the shop
	 * has accepted the subscription.
	 */
	#user = create("User");
	#form = new CoreFormView({ model: this.#user, fillsPage: false });
	#email = new TextField({
		field: "email",
		type: "email",
		autocomplete: "email",
		placeholder: l("BANNER_NEWSLETTER->EMAIL"),
		addClass: "js-email",
		invalid: true,
	});
	#privacy = new PrivacyCheck({
		label: privacyText(
			l("BANNER_NEWSLETTER->PRIVACY_CHECK"),
			l("BANNER_NEWSLETTER->PRIVACY_POLICY_BUTTON"),
		),
	});
	/**
	 * Null unless the banner's `curvy` is exactly true. Without the box, `newsletterComfort` is
	 * missing from the form's values and from the request.
	 */
	#comfort = this.model.get("curvy") === true ? createComfortField() : null;

	constructor(options: BannerViewOptions) {
		super(options);
		const { pubsub } = context;
		this.#form.onSubmit = () => this.onFormSubmit();
		this.#form.onPrivacyButtonClick = () => this.onPrivacyButtonClick();
		this.listenTo(this.#form, "change", this.realtimeValidation);
		this.listenTo(this.#email, "blur", this.onEmailBlur);
		this.listenTo(this.#privacy, "change", this.onFlagPrivacyChange);
		// With a bad connection, the customer's record comes later than the sign-in.
		this.listenTo(pubsub, "auth:login auth:fetched", this.onLogin);
		this.listenTo(pubsub, "auth:logout", this.onLogout);
	}

	override onRender(rendered: boolean): void {
		if (!rendered) {
			this.hideOrNot();
			this.addNewsletterListener();
			this.#build();
		}
		// Done on repeated renders too, because the visitor may have signed in or out since the
		// last one.
		this.updateEmailField(!context.auth.isLoggedIn());
	}

	/** A customer who is signed in doesn't type the address. */
	updateEmailField(isShown: boolean): void {
		this.#parts.show("email-part", isShown);
		this.#email.enable(isShown);
		this.realtimeValidation();
	}

	onPrivacyButtonClick(): void {
		openPrivacyPolicy(this.getState());
	}

	onFlagPrivacyChange(): void {
		// The second box can be ticked only while the terms are accepted.
		this.#comfort?.setEnabled(this.#isPrivacyAccepted());
		this.realtimeValidation();
	}

	/**
	 * Says that the address is wrong. It waits until the tap that left the field is over. Otherwise
	 * the message would move the button away while the customer taps it.
	 */
	onEmailBlur(): void {
		setTimeout(() => {
			// Read after the wait, so an address corrected within those 300 ms raises no message.
			// An empty field isn't called wrong either, though it keeps a guest's button off.
			const email = this.#email.getValue();
			const isWrong = Boolean(email) && !validator.isEmail(String(email));
			// The view may have been destroyed during the wait.
			if (!isWrong || this.isDestroyed()) return;
			const message = l("USER_NEWSLETTER->ERROR_EMAIL_INVALID");
			this.#form.announceFault("email", message);
		}, TAP_MS);
	}

	/** Enables the button when the form is complete. */
	realtimeValidation(): void {
		// Consent is needed in any case; the address counts only for a guest. With consent, a
		// guest who typed "ada@" still can't send, while a signed-in customer can with an empty
		// field.
		const isKnown = context.auth.isLoggedIn();
		const hasEmail = validator.isEmail(this.#email.getValue() ?? "");
		if (this.#isPrivacyAccepted() && (isKnown || hasEmail)) {
			this.formEnabled = true;
			toggleActive(this.$(".js-submit-button"), true);
		} else this.realtimeValidationError();
	}

	/**
	 * Turns off the flag together with the button. `onFormSubmit` also uses it as a lock while a
	 * request is under way.
	 */
	realtimeValidationError(): void {
		this.formEnabled = false;
		toggleActive(this.$(".js-submit-button"), false);
	}

	onFormSubmit(values = this.#form.getFieldsValue()): void {
		// The flag decides here, not the look of the button, so a submit that arrives in another
		// way is stopped too.
		if (!this.formEnabled) return;
		const { newsletterComfort: comfort } = values;
		// A signed-in customer's address field is switched off, and the user id takes its place.
		// Only null or undefined falls back; an empty string would be kept.
		const email = String(values.email ?? getUserId());
		// Accepts the boolean true as well as the text "true"; anything else counts as false.
		const newsletterComfort = String(comfort) === "true";
		const subscription = {
			email,
			newsletter: true,
			...(comfort !== undefined && { newsletterComfort }),
		};
		const user = this.#user;
		// Drops what an earlier attempt left behind, without a change event.
		user.clear({ silent: true });
		user.set({ ...subscription, privacy: true });
		// Comes before the lock, so a form that fails here keeps its button.
		if (!user.isValid({ action: ACTION })) return;
		// A second tap sends nothing until the answer has come.
		this.realtimeValidationError();
		sendCovered(
			(handlers) => {
				// The values were validated just above, so saving doesn't do it again.
				const options = { customAction: ACTION, validate: false };
				user.save(null, { ...options, ...handlers });
			},
			(answer) => {
				const { pubsub } = context;
				const thanks = l("USER_NEWSLETTER->SUCCESS_MESSAGE");
				// The shop's own message goes first; an empty one falls back to the standard
				// thanks.
				pubsub.trigger("notify", readSuccess(answer) || thanks);
				this.#privacy.setValue(false);
				// For a customer this fires the change events that lead to `hideOrNot`, and the
				// form disappears. A guest has no record, so the form stays.
				context.user?.set(subscription);
				pubsub.trigger("analytics", "banner_newsletter_subscribe", {
					newsletterComfort: subscription.newsletterComfort,
				});
			},
			() => this.realtimeValidation(),
		);
	}

	isAlreadySubscribed(): boolean {
		// One of the two subscriptions is enough. Without a customer both values are undefined,
		// which counts as not subscribed.
		const { newsletter, newsletterComfort } = context.user?.attributes ?? {};
		return newsletter === true || newsletterComfort === true;
	}

	onLogin(): void {
		this.updateEmailField(false);
		// At the sign-in the customer's record may not be there yet. Then this adds nothing, and
		// the later "auth:fetched" brings it here again.
		this.addNewsletterListener();
		this.hideOrNot();
	}

	onLogout(): void {
		this.updateEmailField(true);
		this.removeNewsletterListener();
		this.hideOrNot(true);
	}

	onNewsletterChange(): void {
		this.hideOrNot();
	}

	addNewsletterListener(): void {
		const customer = context.user;
		if (!customer) return;
		const events = "change:newsletter change:newsletterComfort";
		this.listenTo(customer, events, this.onNewsletterChange);
	}

	removeNewsletterListener(): void {
		// Names only the handler and no object, so it doesn't depend on `context.user` still being
		// there.
		this.stopListening(undefined, undefined, this.onNewsletterChange);
	}

	/**
	 * The default is worked out on each call, so a call without an argument follows the customer's
	 * current record.
	 */
	hideOrNot(isHidden = this.isAlreadySubscribed()): void {
		this.el.hidden = isHidden;
	}

	#build(): void {
		const form = this.#form;
		const { model } = this;
		// The markup has to come first, because the fields below are placed by selectors inside
		// it.
		setContent(
			form.el,
			banner_newsletter({
				title: model.getText("title"),
				subtitle: model.getText("subtitle"),
				buttonText: model.getText("buttonText"),
			}),
		);
		this.showSubView("form", form);
		// Finds the list only if this view already stands inside it at its first render; otherwise
		// the form gets no container.
		const list = this.el.closest<HTMLElement>(".banners-view");
		if (list) form.setContainer(list);
		form.showSubView("email", this.#email, ".banner-newsletter-email");
		form.showSubView("privacy", this.#privacy, ".banner-newsletter-privacy");
		if (!this.#comfort) return;
		form.showSubView("comfort", this.#comfort, ".banner-newsletter-comfort");
	}

	#isPrivacyAccepted(): boolean {
		return this.#privacy.getValue() === true;
	}
}

/**
 * Starts disabled, in step with the terms, which aren't accepted at first; `onFlagPrivacyChange`
 * enables it.
 */
function createComfortField(): CheckboxField {
	const text = l("BANNER_NEWSLETTER->CURVY_CHECK");
	return new CheckboxField({
		field: "newsletterComfort",
		disabled: true,
		label: html`<i class="curvy-icon icon-curvy-size-outline"></i><span class="curvy-label">${text}</span>`,
	});
}
