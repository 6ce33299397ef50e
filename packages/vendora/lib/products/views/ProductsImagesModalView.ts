import { ImagesModalView } from "paneworks";
import { setStatusBarStyle } from "platform/statusBar";
import { l } from "../../core/country/localizations";
import type Image from "../Image";

type Options = ConstructorParameters<typeof ImagesModalView<Image>>[0] & {
	/** The position of the picture that is shown first. */
	initialSlide?: number;
};

/** The pictures of a product over the whole screen, which the customer can enlarge. */
export default class ProductsImagesModalView extends ImagesModalView<Image> {
	constructor({ initialSlide = 0, ...options }: Options = {}) {
		super({ startAt: initialSlide, ...options });
	}

	override defaults() {
		return {
			...super.defaults(),
			closeLabel: l("NAVIGATION_BAR->CLOSE"),
			getUrl: (image: Image) => image.get("url") ?? "",
			// The trackpad of a tablet moves the pictures like a mouse.
			carouselOptions: { simulateTouch: true },
			onBeforeClose: () => setStatusBarStyle("default"),
		};
	}
}
