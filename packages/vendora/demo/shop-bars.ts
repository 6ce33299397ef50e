/*
 * Renders seven bars on a demo stage, which differ in their class, title and buttons. `show` waits
 * for the shop's preparation before it constructs them, and then appends them in the order of the
 * array.
 */
import { html } from "paneworks";
import CoreBarView from "../lib/core/views/bars/CoreBarView";
import LogoBarView from "../lib/core/views/bars/LogoBarView";
import MenuBarView from "../lib/core/views/bars/MenuBarView";
import prepareShop from "./support/prepareShop";
import "./shop-bars.css";

export const title = "Bars of the shop";

const cross = html`<i class="icon-cross js-close"></i>`;
const share = html`<i class="icon-share" role="img" aria-label="Share"></i>`;

export async function show(stage: HTMLElement): Promise<void> {
	await prepareShop();
	const bars = [
		new LogoBarView({ back: false, hideMenuButton: false }),
		new LogoBarView({ addClass: "form-bar back-bar" }),
		new MenuBarView({ title: "Coats and jackets" }),
		new MenuBarView({ title: "Floral crepe dress", right: share }),
		new MenuBarView({ title: "Shopping cart", back: false }),
		new CoreBarView({ title: "Filters", left: cross, back: false }),
		new CoreBarView({
			title: "Cappotto lungo in lana vergine con collo a scialle e cintura",
		}),
	];
	for (const bar of bars) {
		// The showcase class goes on a wrapper, so the bar's own element keeps the classes that
		// its view gave it.
		const place = document.createElement("div");
		place.className = "showcase-shop-bar";
		place.append(bar.render().el);
		stage.append(place);
	}
}
