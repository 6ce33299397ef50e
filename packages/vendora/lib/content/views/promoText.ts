import { newDiv } from "../../core/helpers/dom";
import type Banner from "../Banner";

/**
 * Adds a text of a promotion in the colour that its editors have chosen. Without a text the
 * element is empty.
 */
export function addPromoText(
	banner: Banner,
	name: string,
	className: string,
	parent: Element,
): HTMLElement {
	return newDiv(
		{
			className: `text ${className}`,
			textContent: banner.getText(name),
			style: { color: banner.getText(`${name}Color`) },
		},
		parent,
	);
}

/** Adds the promotion's button, in its own colours. */
export function addPromoButton(banner: Banner, parent: Element): void {
	const backgroundColor = banner.getText("buttonColor");
	const color = banner.getText("buttonTextColor");
	const button = document.createElement("button");
	button.type = "button";
	button.className = "primary-button button-action js-button-action";
	button.textContent = banner.getText("buttonText");
	Object.assign(button.style, { color, backgroundColor });
	parent.append(button);
}
