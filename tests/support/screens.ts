import axe, { type AxeResults } from "axe-core";
import { afterAll, beforeAll, expect } from "vitest";
import { Journey, returning } from "./Journey";
import { skuOf } from "./skuOf";
import { Visitor } from "./Visitor";

/** Faults of these grades keep some people from using a page. */
const GRAVE = ["serious", "critical"];

let journey: Journey;

/**
 * The path of a screen, a text on it, and the steps that lead there from the path: the name of a
 * button that is tapped, or "field=text" for a field that is filled.
 */
export type Screen = [path: string, text: string, ...steps: string[]];

/** Opens the app for all tests of a file, as a guest with a coat in the cart. */
export function useScreens(): void {
	beforeAll(async () => {
		journey = await Journey.begin();
		const guest = new Visitor(journey.shop);
		const { body: cart } = await guest.ask("POST /carts", {});
		const line = { code: skuOf("Arona", "camel"), quantity: 2 };
		await guest.ask(`POST /carts/${cart.guid}/entries`, line);
		await journey.remember({ ...returning, "cart:code": `s|${cart.guid}` });
	});
	afterAll(() => journey.end());
}

/** Goes to a screen, and expects that everybody can use it. */
export async function expectOpen(
	...[path, text, ...steps]: Screen
): Promise<void> {
	const { page } = journey;
	await page.goto("about:blank");
	await journey.open(path);
	for (const step of steps) {
		const [name, value] = step.split("=");
		const field = page.getByRole("textbox", { name }).last();
		const button = page.getByRole("button", { name });
		if (value !== undefined) await journey.fill(field, value);
		else await button.or(page.getByRole("searchbox", { name })).last().tap();
	}
	await page.getByText(text).last().waitFor();
	await page.waitForFunction(isComplete);
	await page.evaluate(axe.source);
	await expect.poll(findBarriers, { timeout: 5000 }).toEqual([]);
}

export async function signIn(): Promise<void> {
	await journey.page.goto("about:blank");
	await journey.open("login");
	await journey.signIn();
}

async function findBarriers(): Promise<string[]> {
	const { page } = journey;
	const { violations } = await page.evaluate<AxeResults>("axe.run()");
	const barriers = violations
		.filter(({ impact }) => GRAVE.includes(`${impact}`))
		.flatMap(({ help, nodes }) => nodes.map(({ html }) => `${help}: ${html}`));
	const screen = await page.locator("body").ariaSnapshot();
	const nameless = screen.match(/- dialog:\n.*/g) ?? [];
	return [...barriers, ...nameless.map((dialog) => `No name: ${dialog}`)];
}

/** Runs in the page. Everything has loaded, and nothing moves except signs of waiting. */
function isComplete(): boolean {
	const waiting = document.querySelectorAll(
		".skeleton, .placeholder, .loading-screen.show",
	);
	const isMoving = document
		.getAnimations()
		.filter(({ effect }) => effect?.getTiming().iterations !== Infinity)
		.some(({ playState }) => playState === "running");
	return !isMoving && ![...waiting].some((part) => part.checkVisibility());
}
