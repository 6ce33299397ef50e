import type { Context } from "ambientbox";
import { create } from "classbin";
import type { PageViewOptions, State } from "paneworks";
import { createStep } from "../core/helpers/createStep";
import { type Optional, readOptional } from "../core/helpers/readOptional";
import { whenPagesAreThere } from "../core/views/whenPagesAreThere";

type PageName = "GiftCardPage" | "GiftCardBuyPage" | "GiftCardCheckPage";

type Open = (
	state: State | undefined,
	...args: Optional<PageViewOptions, () => void>
) => void;

/** Opens the pages of gift cards: the menu, the form to buy one, and the check of a balance. */
export default class GiftCardController {
	static openGiftCardPage = createOpener("GiftCardPage");
	static openGiftCardBuyPage = createOpener("GiftCardBuyPage");
	static openGiftCardCheckPage = createOpener("GiftCardCheckPage");

	static openGiftCardMiddleware = toStep(GiftCardController.openGiftCardPage);
	/** The step of "giftcard/buy". */
	static openGiftCardBuyMiddleware = toStep(
		GiftCardController.openGiftCardBuyPage,
	);
	/** The step of "giftcard/check". */
	static openGiftCardCheckMiddleware = toStep(
		GiftCardController.openGiftCardCheckPage,
	);
}

/** Every page but the menu gets a new gift card. */
function createOpener(name: PageName): Open {
	return (state, ...args) => {
		const [options, done] = readOptional(args);
		whenPagesAreThere(() => {
			const own = name === "GiftCardPage" ? {} : { model: create("GiftCard") };
			const page = create(name, { state, ...own, ...options });
			page.open();
			done();
		});
	};
}

/** Makes a route step, which opens the page on the active tab. */
function toStep(open: Open) {
	return createStep<PageViewOptions>(({ tabs }: Context, options, next) => {
		open(tabs.getActiveState(), options);
		next();
	});
}
