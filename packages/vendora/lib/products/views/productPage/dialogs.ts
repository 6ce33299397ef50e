import context from "ambientbox";
import type { ProductEvent } from "../../../analytics/busEvents";
import { isInStore } from "../../../core/position/currentStore";
import ColorVariant from "../../ColorVariant";
import Images from "../../Images";
import type ProductPage from "../ProductPage";
import ProductSelectorModal, {
	type SelectorStatus,
} from "../ProductSelectorModal";
import ProductStockNotificationModal from "../ProductStockNotificationModal";
import ProductsImagesModalView from "../ProductsImagesModalView";
import { showSelectors } from "./showChoice";

/**
 * After this time the sheet is open, and the page hides its own buttons. The sheet has the same
 * ones on its edge.
 */
const HIDE_SELECTORS_MS = 50;

/** Lets the customer choose a colour or a size, and calls back when the page shows the choice. */
export function openSelector(
	page: ProductPage,
	status: SelectorStatus,
	done: () => void,
): void {
	const { model, selectedSKU: sku, selectedSize: slectedSize } = page;
	const allColors = model.getColorVariants();
	const colorVariants = isInStore() ? allColors : allColors.getB2C();
	const disableColorVariants =
		colorVariants.length === 0 && !allColors.isFetching();
	setTimeout(() => showSelectors(page, false), HIDE_SELECTORS_MS);
	const options = {
		status: disableColorVariants
			? ProductSelectorModal.SELECTOR_STATUS_SIZE
			: status,
		product: model,
		colorVariants,
		disableColorVariants,
		sizeVariants: model.getSizeVariants(),
		productCode: model.get("code"),
		sku,
		slectedColor: model.translate("color") ?? "",
		slectedSize,
	};
	const modal = ProductSelectorModal.showModal(options, (choice) => {
		page.requestAnimationFrame(() => showSelectors(page, true));
		if (!choice) return;
		const finish = (event: ProductEvent) => () => {
			setTimeout(() => page.track(event), modal.getAnimationPopDuration());
			done();
		};
		if (choice instanceof ColorVariant)
			page.setProductColor(choice, finish("select_product_color"));
		else page.setProductSize(choice, finish("select_product_size"));
	});
	// With a slow connection, the colours come after the texts.
	if (colorVariants !== allColors)
		modal.listenTo(allColors, "sync", () =>
			colorVariants.reset(allColors.getB2C().models),
		);
}

/** Shows the pictures over the whole screen, beginning with the tapped one. */
export function openGallery(page: ProductPage, target: Element): void {
	const { images } = page.model;
	const zoomImages = images.getZoom();
	if (zoomImages.length === 0) return;
	const { viewstack } = context;
	const { slides } = page.carousel;
	const tapped = slides.findIndex((slide) => slide.contains(target));
	const gallery = new ProductsImagesModalView({
		state: page.getState(),
		viewstack,
		initialSlide: Math.max(tapped, 0),
		images: zoomImages,
		thumbnails: images.getThumbnail({ type: Images.IMAGE_TYPE_GALLERY }),
	});
	gallery.el.ariaLabel = page.carousel.el.ariaLabel;
	viewstack.pushView(gallery);
}

/** Offers a message when the size is back, and the other colours that have it. */
export function openStockNotification(page: ProductPage): void {
	const { model, selectedSKU: sku, selectedSize } = page;
	const options = { product: model, sku, selectedSize };
	ProductStockNotificationModal.showModal(options, (code) => {
		if (code) page.setProductColor(model.getColorVariants().get(code));
	});
}
