/*
 * Checks the promotion box, the promotion's dialog, the points of a price and the links to loyalty
 * pages, in a real browser. Before each test a screen is opened, a country is entered and the
 * function that opens links is replaced by a mock. Tests change the shared country settings
 * through one helper, and the views under test follow these changes or read them when they render.
 */
import "paneworks/styles.css";
import context from "ambientbox";
import { type BaseView, State } from "paneworks";
import { afterEach, beforeEach, expect, test, vi } from "vitest";
import { page as screen } from "vitest/browser";
import {
	enterCountry,
	openScreen,
} from "../../../../../tests/support/services";
import { useApp } from "../../../../../tests/support/useApp";
import BannersController from "../../content/BannersController";
import ProductPrice from "../../products/ProductPrice";
import FidelityCardController from "../FidelityCardController";
import FidelityPointsView from "./FidelityPointsView";
import PromoBoxView from "./PromoBoxView";

const openUrl = vi.fn();

useApp({ shop: "none", views: true });

beforeEach(() => {
	openScreen();
	enterCountry();
	Object.assign(context, { page: { openUrl } });
	// One mock serves all tests, and the test of the paths compares its whole list of calls.
	openUrl.mockClear();
});

afterEach(() => vi.restoreAllMocks());

function show(view: BaseView): BaseView {
	// The view has to be in the document, or it would have no visible text and no computed style.
	context.viewstack.el.append(view.render().el);
	return view;
}

const promote = (specialPromo: object) =>
	context.countrySettings.set({ fidelity: { specialPromo } });

test("the box shows while there is a promotion, and without the parts that the settings lack", async () => {
	const { el } = show(new PromoBoxView());
	await expect.poll(() => el.hidden).toBe(true);
	promote({ active: true, name: "<b>Gift</b>", message: null });
	// The tags are part of the expected text, so a name from the settings is shown literally and
	// not read as markup.
	await expect.element(screen.getByText("<b>Gift</b>")).toBeVisible();
	expect(el.querySelector("button")).toBeNull();
	const ribbon = el.querySelector(".ribbon") ?? el;
	// The settings name no colour here, so this is the view's default #FFD636: FF is 255, D6 is
	// 214 and 36 is 54.
	expect(getComputedStyle(ribbon).backgroundColor).toBe("rgb(255, 214, 54)");
	// The text "true" doesn't count as active, so the box hides again.
	promote({ active: "true", name: "Gift" });
	await expect.poll(() => el.hidden).toBe(true);
});

// Leading slashes are dropped first, then "pages/" is put in front unless the path has it already.
test.each([
	["/fidelity-card/regolamento", "pages/fidelity-card/regolamento"],
	["fidelity-card/regolamento", "pages/fidelity-card/regolamento"],
	["/pages/promotion", "pages/promotion"],
	["pages/promotion", "pages/promotion"],
])("the promotion's page %s is %s", async (infoPage, path) => {
	promote({ active: true, name: "Gift", infoPage });
	show(new PromoBoxView());
	await screen.getByRole("button", { name: "Find out more" }).click();
	expect(openUrl.mock.calls).toEqual([[path]]);
});

test("the promotion's page closes by its cross, and calls back once", async () => {
	const done = vi.fn();
	context.countrySettings.set({ fidelity: {} });
	FidelityCardController.openFidelityCardPromoInfoPage({}, done);
	// Without a page in the settings no dialog opens.
	expect(context.viewstack.size()).toBe(0);
	promote({ infoPage: "/promotion" });
	FidelityCardController.openFidelityCardPromoInfoPage({}, done);
	// Both calls have reported back while the dialog is still open, so the callback doesn't wait
	// for it to close. That is what "close" tells.
	expect(done).toHaveBeenCalledTimes(2);
	const modal = context.viewstack.getViewActive() as BaseView;
	const closed = vi.fn();
	modal.on("close", closed);
	await screen.getByRole("button", { name: "Close" }).click();
	await expect.poll(() => context.viewstack.size()).toBe(0);
	expect(closed).toHaveBeenCalledOnce();
});

test("the points of a product follow its price", async () => {
	const price = new ProductPrice(
		{ basePrice: 1249.9 },
		{ params: { countryCode: "it", productCode: "1" } },
	);
	const view = new FidelityPointsView({ price });
	const { el } = show(view);
	// The template has line breaks between its elements, so runs of white space are reduced to one
	// space before comparing.
	const expectText = (text: string) =>
		expect.poll(() => el.textContent?.replace(/\s+/g, " ").trim()).toBe(text);
	// The fraction earns nothing: 1249.9 gives 1249 points, and 1.5 below gives 1, with the
	// singular word.
	await expectText("Worth 1.249 Points on the Fidelity Card");
	price.set({ basePrice: 1.5 });
	await expectText("Worth 1 Point on the Fidelity Card");
	// The view has let go of the record, so its new price of 70 has no effect and a null price
	// earns 0.
	view.setPrice(null);
	price.set({ basePrice: 70 });
	await expectText("Worth 0 Points on the Fidelity Card");
});

test.each([
	["fidelity-page", "card"],
	["/legal/informativa-fidelity/", "/info/site-info/informativa-fidelity"],
	["/fidelity-card/regolamento", "/fidelity-card/regolamento"],
	["fidelity-faq", "/fidelity-card/faq-fidelity-card"],
	["pagina-fidelity,faq", "card /fidelity-card/faq-fidelity-card"],
	["somewhere", ""],
])("the link %s opens %s", (path, pages) => {
	// Both spies write to one list, so it also keeps the order of opening. A path with a comma
	// opens two pages, and an unknown one leaves the list empty.
	const opened: unknown[] = [];
	vi.spyOn(FidelityCardController, "openFidelityCardPage").mockImplementation(
		() => void opened.push("card"),
	);
	vi.spyOn(BannersController, "openBannersPage").mockImplementation(
		(options) => void opened.push(options?.path),
	);
	const state = new State();
	FidelityCardController.openFidelityPageByPath({ path, state });
	expect(opened.join(" ")).toBe(pages);
});
