/*
 * Shows a switch for each interest of a collection, and keeps the chosen ids as strings in a set.
 * That set decides, not the switches: setValue fills it and then moves the switches, a move by the
 * customer updates it, and a rebuild after a "reset" of the collection sets the new switches from
 * it. So a value can be set before the interests have arrived.
 */
import context from "ambientbox";
import { type BaseViewOptions, html, SwitchView, setContent } from "paneworks";
import { l } from "../../core/country/localizations";
import { toBoolean } from "../../core/helpers/toBoolean";
import CoreView from "../../core/views/CoreView";
import type Interest from "../Interest";
import type Interests from "../Interests";

interface InterestsViewOptions extends BaseViewOptions {
	collection: Interests;
}

/** A switch for each interest. Raises "select" (value, button) when the customer moves one. */
export default class InterestsView extends CoreView<InterestsViewOptions> {
	declare collection: Interests;
	#chosen = new Set<string>();

	constructor(options: InterestsViewOptions) {
		super(options);
		this.listenTo(this.collection, "reset", this.#build);
	}

	override addClass(): string {
		return "form-interests-container";
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
	}

	/** The ids of the chosen interests, in the order of the list. */
	getValue(): string[] {
		const ids = this.collection.models.map(({ id }) => String(id));
		// Chosen ids that aren't in the collection are left out here, but stay in the set and
		// count again if a reset brings them.
		return ids.filter((id) => this.#chosen.has(id));
	}

	setValue(ids: unknown): void {
		// Anything but an array leaves the choice as it is, while an empty array turns all
		// switches off.
		if (!Array.isArray(ids)) return;
		this.#chosen = new Set(ids.map(String));
		for (const { id } of this.collection.models)
			this.getSubView<SwitchView>(`interest-${id}`)?.selectButton(
				this.#chosen.has(String(id)) ? 1 : 0,
				{ silent: true },
			);
	}

	onSwitchSelect(interest: Interest, value: unknown, button?: unknown): void {
		const isOn = toBoolean(value);
		// The set changes before "select" is raised, so that a listener calling getValue gets the
		// new choice.
		if (isOn) this.#chosen.add(String(interest.id));
		else this.#chosen.delete(String(interest.id));
		this.trigger("select", value, button);
		const { displayName, name } = interest.attributes;
		context.pubsub.trigger("analytics", "myaccount_switch_change", {
			paramName: displayName ?? name ?? "",
			paramValue: String(isOn),
		});
	}

	/** Without interests there is no heading either. */
	#build(): void {
		const { models } = this.collection;
		// Sub-views are named after interest ids, so the old ones must go before new ones take the
		// same names.
		for (const name of Object.keys(this.views)) this.removeSubView(name);
		const rows = models.map(
			(interest) =>
				html`<div class="switch-row js-${interest.cid}"><span>${String(interest)}</span></div>`,
		);
		setContent(
			this.el,
			html`${rows.length > 0 && html`<h2 class="heading form-part">${l("USER_INTERESTS->TITLE")}</h2>`}${rows}`,
		);
		for (const interest of models) {
			const { id } = interest;
			const view = new SwitchView({
				label: String(interest),
				buttons: [{ value: 0 }, { value: 1 }],
				selected: this.#chosen.has(String(id)) ? 1 : 0,
			});
			this.showSubView(`interest-${id}`, view, `.js-${interest.cid}`);
			this.listenTo(view, "select", (value, button) =>
				this.onSwitchSelect(interest, value, button),
			);
		}
	}
}
