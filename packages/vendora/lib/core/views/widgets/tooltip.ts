/*
 * Builds the markup of a tooltip from its options: an overlay, then a container with the content,
 * an arrow and a close button. Optional parts stand behind `&&`, so their templates are evaluated
 * only when the option is set.
 */
import { html } from "paneworks";
import { currentCountryIsItaly } from "../../country/countries";
import type { TooltipRow, TooltipViewOptions } from "./TooltipView";

/** The row with this icon explains requests in a store, which only Italy has. */
const ITALIAN_ICON = "icon-refresh-circle";

/**
 * Outside Italy the row stays in the markup with the `hidden` attribute. The icon is compared
 * first, so other rows never ask for the country.
 */
const row = ({ icon, label }: TooltipRow) => html`
<div class="tooltip-text-row" ${icon === ITALIAN_ICON && !currentCountryIsItaly() && html`hidden`}>
	${icon && html`<i class="tooltip-text-row-icon ${icon}"></i>`}
	${label && html`<div class="tooltip-text-row-label">${label}</div>`}
</div>`;

/**
 * An empty `content` array still counts as set, so it gives a text block without rows.
 */
export default (
	options: TooltipViewOptions,
	textId: string,
	closeLabel: string,
) => html`
<div class="tooltip-overlay js-overlay" ${options.closeOnOverlayTap && html`role="button" aria-label="${closeLabel}"`}></div>
<div class="tooltip-container js-container">
	<div class="tooltip-content ${options.hideCloseIcon && "hide-close-icon"}">
		${options.imageUrl && html`<div class="tooltip-image js-image"></div>`}
		${(options.text || options.content) && html`<div class="tooltip-text" id="${textId}">${options.text}${options.content?.map(row)}</div>`}
		<div class="tooltip-buttons">
			${options.buttonCloseText && html`<button type="button" class="tooltip-button tooltip-button-close ${options.buttonCloseType} js-close">${options.buttonCloseText}</button>`}
			${options.buttonHideText && html`<button type="button" class="tooltip-button tooltip-button-hide ${options.buttonHideType} js-hide">${options.buttonHideText}</button>`}
		</div>
	</div>
	<div class="tooltip-arrow js-arrow"></div>
	${!options.hideCloseIcon && html`<button type="button" class="tooltip-close js-close" aria-label="${closeLabel}"><i class="icon-cross"></i></button>`}
</div>`;
