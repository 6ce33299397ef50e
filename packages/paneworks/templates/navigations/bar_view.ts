/*
 * Markup of a navigation bar title, which screen readers announce as a main heading.
 */
import { type Content, html } from "../../lib/utils/html";

export default ({ title }: { title: Content }) =>
	html`<div class="navigation-bar-title" role="heading" aria-level="1">${title}</div>`;
