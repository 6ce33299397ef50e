import context from "ambientbox";
import { type FormViewOptions, SwitchView, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import CoreFormView from "../../core/views/CoreFormView";
import type User from "../User";
import form_newsletter from "./form_newsletter";
import "./FormNewsletterView.css";

export type Newsletter = "newsletter" | "newsletterComfort";

/** For each newsletter, whether the customer gets it. */
export type Subscriptions = Partial<Record<Newsletter, boolean>>;

interface FormNewsletterViewOptions extends FormViewOptions {
	model: User;
}

/**
 * A switch for each of the two newsletters: the general one and that of the plus-size line.
 * Raises "save" (name of the switch) whenever the customer moves a switch.
 */
export default class FormNewsletterView extends CoreFormView<FormNewsletterViewOptions> {
	#newsletter = this.#createSwitch(
		"newsletter",
		l("USER_NEWSLETTER->NEWSLETTER"),
	);
	#comfort = this.#createSwitch(
		"newsletterComfort",
		l("USER_NEWSLETTER->NEWSLETTER_COMFORT"),
	);

	constructor(options: FormNewsletterViewOptions) {
		super(options);
		for (const view of [this.#newsletter, this.#comfort])
			this.listenTo(view, "select", (value) =>
				this.onSwitchSelect(view.options.field as Newsletter, value),
			);
	}

	override addClass(): string {
		return "newsletter-form";
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, form_newsletter());
		this.showSubView("newsletterSwitch", this.#newsletter, ".js-newsletter");
		this.showSubView("newsletterComfortSwitch", this.#comfort, ".js-comfort");
	}

	override getFieldsValue() {
		return describeSubscriptions({
			newsletter: toBoolean(this.#newsletter.getValue()),
			newsletterComfort: toBoolean(this.#comfort.getValue()),
		});
	}

	/** Moves both switches to the values in the record. */
	override fillFields(): this {
		const { newsletter, newsletterComfort } = this.options.model.attributes;
		this.#newsletter.selectButton(newsletter ? 1 : 0, { silent: true });
		this.#comfort.selectButton(newsletterComfort ? 1 : 0, { silent: true });
		return this;
	}

	onSwitchSelect(paramName: Newsletter, value: unknown): void {
		this.trigger("save", paramName);
		context.pubsub.trigger("analytics", "myaccount_newsletter_change", {
			paramName,
			paramValue: String(toBoolean(value)),
		});
	}

	#createSwitch(field: Newsletter, label: string): SwitchView {
		return new SwitchView({
			field,
			label,
			buttons: [{ value: 0 }, { value: 1 }],
			selected: this.options.model.get(field) ? 1 : 0,
		});
	}
}

/** The subscriptions in the form that the shop expects. */
export function describeSubscriptions(subscriptions: Subscriptions) {
	const { newsletter, newsletterComfort } = subscriptions;
	return {
		newsletter,
		newsletterUnsubscribe: !newsletter,
		newsletterComfort,
		newsletterComfortUnsubscribe: !newsletterComfort,
		privacy: true,
	};
}
