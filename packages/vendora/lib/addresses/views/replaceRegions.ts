import context from "ambientbox";
import type Province from "../Province";
import { createRegionFields } from "./addressFields";
import type FormAddressView from "./FormAddressView";

/**
 * Makes the fields for the province and the state anew, as the country's settings want them now. A
 * province that was typed is chosen in the list. The customer may be in the field just then.
 */
export function replaceRegions(form: FormAddressView): void {
	const { model, options } = form;
	const typed = String(
		form.findField(`${form.getPrefix()}province`).val() ?? "",
	);
	if (typed) model.set({ province: findCode(typed) }, { silent: true });
	options.province = context.countrySettings.hasProvinces();
	const next = form.getSubView("postalCode")?.el;
	const fields = createRegionFields(model, options);
	for (const [name, field] of Object.entries(fields)) {
		const hasFocus = form.getSubView(name)?.el.matches(":focus-within");
		form.removeSubView(name);
		if (!field) continue;
		form.addSubView(name, field);
		if (form.rendered) next?.before(field.render().el);
		if (hasFocus)
			form.requestAnimationFrame(() =>
				field.el.querySelector<HTMLElement>("input, select")?.focus(),
			);
	}
}

/** Customers type "Bologna" or "BO". */
function findCode(typed: string): string {
	const text = typed.trim().toLowerCase();
	const isTyped = (province: Province) =>
		[province.id, province].some((name) => String(name).toLowerCase() === text);
	return String(context.collections.provinces?.find(isTyped)?.id ?? typed);
}
