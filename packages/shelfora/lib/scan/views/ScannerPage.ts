import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { debounceTrailing, html, setContent } from "paneworks";
import {
	type BannersView,
	CorePage,
	type CorePageOptions,
	utils,
} from "vendora";
import { getStoreId, getStoreName } from "../../core/currentVisit";
import { l } from "../../core/texts";
import { detectStoreIdFromUrl } from "../../visit/checkIn";
import { showTips } from "../../visit/tips";
import WelcomeStore from "../../visit/WelcomeStore";
import BarcodeNumpadModal from "./BarcodeNumpadModal";
import scanner_page from "./scanner_page";
import { showTipOutOfStore } from "./showTipOutOfStore";
import "./ScannerPage.css";

interface EntryDetails {
	/** Whether the customer came in by the store's QR code. */
	qrcode?: boolean;
}

/**
 * The camera waits for this time before it starts. So it starts only once when the page comes
 * to the front and the customer enters the store at the same moment.
 */
const START_WAIT_MS = 200;
const OPEN_WAIT_MS = 500;
const NEXT_TRY_MS = 2000;
/** After this time, the page no longer uses the camera, and the reader of the QR code can start. */
const QRCODE_DELAY_MS = 50;

/** The kind of barcode on the labels. */
const FORMAT = "ITF";
/** The digits of a product's code, and of a size's. */
const LENGTHS = [13, 14];

/**
 * The first page of the scan tab. In a store it reads the labels of the garments, over the
 * camera's picture. Outside of one it reads the QR code that checks the customer in.
 */
export default class ScannerPage extends CorePage {
	override readonly isPrivate = false;
	/** Whether the page shows its content for customers in a store. */
	isInStore = false;
	readonly #parts = new utils.ViewParts(this.cache.content);
	readonly #reader = new utils.CodeReader({
		prepare: () => l("SCANNER_PAGE->ERROR_PREPARE_BARCODE"),
		read: () => l("SCANNER_PAGE->ERROR_READ_BARCODE"),
	});
	readonly #startLater = debounceTrailing(() => this.#start(), START_WAIT_MS);
	readonly #openLater = debounceTrailing(
		(code: string, isTyped: boolean) => this.#open(code, isTyped),
		OPEN_WAIT_MS,
	);
	readonly #readLater = debounceTrailing(
		() => this.#reader.read(FORMAT, this.#onCode),
		NEXT_TRY_MS,
	);

	constructor(options?: CorePageOptions) {
		super(options);
		this.debounce("onClickButtonQrcode");
		this.debounce("onClickManualBarcode");
		const collection = create("Banners", [], { path: "/outofstore-scan" });
		const state = this.getState();
		const placeholder = html`<div class="banner-view"><div class="ui-image"></div></div>`;
		const list = create("BannersView", { collection, placeholder, state });
		this.addSubView("bannersView", list);
		const { locator } = context;
		this.listenTo(locator, "in:locator", this.#enter);
		this.listenTo(locator, "out:locator", this.#leave);
	}

	override getName(): string {
		return "scanner-page";
	}

	override addClass(): string {
		return "scanner-page";
	}

	override events(): EventTable {
		return {
			"click .js-button-qrcode": "onClickButtonQrcode",
			"click .js-manual-barcode": "onClickManualBarcode",
		};
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) {
			setContent(this.cache.content, scanner_page());
			const list = this.getSubView<BannersView>("bannersView");
			if (list) this.showSubView("bannersView", list, ".js-banners");
		}
		this.isInStore = getStoreId() !== null;
		this.#parts.show("in-store", this.isInStore);
		this.#parts.show("out-of-store", !this.isInStore);
		return this;
	}

	/** Called when the customer opens the tab. */
	onNavigate(): void {
		this.showTooltip();
		this.trackPageAnalytics();
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		this.startScannerInPage();
	}

	override onDeactivate(options?: { closeKeyboard?: boolean }): void {
		super.onDeactivate(options);
		this.stopScannerInPage();
	}

	/** Reads a store's QR code, and checks the customer in. */
	onClickButtonQrcode(): void {
		const { pubsub } = context;
		pubsub.trigger("analytics", "scan_page_qrcode");
		const modal = requireClass("StorePickingController").readQRCode(
			{ delay: QRCODE_DELAY_MS },
			(_error, text) => {
				// The reader has told the customer of an error already.
				if (!text) return;
				const leaveMs = modal.getAnimationPopDuration();
				setTimeout(() => detectStoreIdFromUrl(text), leaveMs);
			},
		);
	}

	onClickManualBarcode(): void {
		this.stopScannerInPage();
		BarcodeNumpadModal.showModal((_error, code) => {
			if (code) this.showProductPageFromSku(code, true);
		});
		const data = { storeName: getStoreName() };
		context.pubsub.trigger("analytics", "scan_page_numpad", data);
	}

	showTooltip(): void {
		if (getStoreId()) showTips();
		else showTipOutOfStore(this.getName());
	}

	/** Opens the product of a code. Of several codes within half a second, only the last one is opened. */
	showProductPageFromSku(code: string, isTyped: boolean): void {
		this.#openLater(code, isTyped);
	}

	/** The camera runs only while the customer is in a store and sees the page. */
	startScannerInPage(): void {
		if (this.isActive && getStoreId()) this.#startLater();
		else this.stopScannerInPage();
	}

	stopScannerInPage(): void {
		this.#startLater.cancel();
		this.#readLater.cancel();
		this.#reader.stop();
	}

	trackPageAnalytics(): void {
		const data = { storeName: getStoreName() };
		if (getStoreId())
			context.pubsub.trigger("analytics", "scan_page_in_store", data);
		else context.pubsub.trigger("analytics", "scan_page_out_store");
	}

	override onDestroy(): void {
		this.stopScannerInPage();
		this.#openLater.cancel();
		super.onDestroy();
	}

	#start(): void {
		this.#reader.start(FORMAT, this.#onCode, (hasCamera) => {
			const { classList } = document.documentElement;
			classList.add("scan-active");
			classList.toggle("no-camera", !hasCamera);
		});
	}

	/**
	 * Opens the product of a code. After a failure, or a code of another length, the camera goes
	 * on reading.
	 */
	readonly #onCode = (error: unknown, text = ""): void => {
		if (error) this.#readLater();
		else if (LENGTHS.includes(text.length))
			this.showProductPageFromSku(text, false);
		else this.#reader.read(FORMAT, this.#onCode);
	};

	#open(code: string, isTyped: boolean): void {
		const options = {
			analyticsScreenName: "scanPage",
			state: this.getState(),
		};
		const open = requireClass("ProductsController").openMiniProductPage;
		open(code, options, (error, product) => {
			if (error) {
				this.startScannerInPage();
				return;
			}
			const key = isTyped
				? "scan_page_numpad_success"
				: "scan_page_camera_success";
			context.pubsub.trigger("analytics", key, {
				storeName: getStoreName(),
				productName: product?.get("name") ?? "",
			});
		});
	}

	/**
	 * Without `details`, the app has come back during an earlier visit. Then the reader
	 * continues by itself: starting it would ask again for a camera that was refused.
	 */
	#enter(_storeId: string, details?: EntryDetails): void {
		WelcomeStore.send();
		this.render();
		if (details || !this.#reader.isOn) this.startScannerInPage();
		const data = { storeName: getStoreName() };
		if (details?.qrcode)
			context.pubsub.trigger("analytics", "scan_page_qrcode_success", data);
		if (this.isActive) this.trackPageAnalytics();
	}

	#leave(): void {
		this.stopScannerInPage();
		this.render();
	}
}
