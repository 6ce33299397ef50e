import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { debounceTrailing, setContent } from "paneworks";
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
	/** Whether the store's own code let her in. */
	qrcode?: boolean;
}

/** A tab that comes and a store that is entered start the camera once. */
const START_WAIT_MS = 200;
const OPEN_WAIT_MS = 500;
/** The camera is given back before the next one takes it. */
const QRCODE_DELAY_MS = 50;

/** Labels have codes of one kind, with the number of a product or of a size. */
const FORMAT = "ITF";
const LENGTHS = [13, 14];

/**
 * The first page of the scan tab. In a store it reads the labels of the garments, with the
 * camera behind it; outside it lets the customer in by the code at the door.
 */
export default class ScannerPage extends CorePage {
	override readonly isPrivate = false;
	/** Whether the page shows what it is in a store. */
	isInStore = false;
	readonly #reader = new utils.CodeReader({
		prepare: () => l("SCANNER_PAGE->ERROR_PREPARE_BARCODE"),
		read: () => l("SCANNER_PAGE->ERROR_READ_BARCODE"),
	});
	readonly #startLater = debounceTrailing(() => this.#start(), START_WAIT_MS);
	readonly #openLater = debounceTrailing(
		(code: string, isTyped: boolean) => this.#open(code, isTyped),
		OPEN_WAIT_MS,
	);

	constructor(options?: CorePageOptions) {
		super(options);
		this.debounce("onClickButtonQrcode");
		this.debounce("onClickManualBarcode");
		const collection = create("Banners", [], { path: "/outofstore-scan" });
		const state = this.getState();
		const list = create("BannersView", { collection, state });
		this.addSubView("bannersView", list);
		const { locator, pubsub } = context;
		this.listenTo(locator, "in:locator", this.#enter);
		this.listenTo(locator, "out:locator", this.#leave);
		this.listenTo(pubsub, "pause", this.stopScannerInPage);
		this.listenTo(pubsub, "resume", this.startScannerInPage);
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
		this.$(".js-in-store").prop("hidden", !this.isInStore);
		this.$(".js-out-of-store").prop("hidden", this.isInStore);
		return this;
	}

	/** She has come by the tab. */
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

	/** Lets her into the store whose code she reads. */
	onClickButtonQrcode(): void {
		const { pubsub } = context;
		pubsub.trigger("analytics", "scan_page_qrcode");
		const modal = requireClass("StorePickingController").readQRCode(
			{ delay: QRCODE_DELAY_MS },
			(error, text) => {
				if (error) pubsub.trigger("error", error);
				else if (text)
					setTimeout(
						() => detectStoreIdFromUrl(text),
						modal.getAnimationPopDuration(),
					);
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

	/** Once nothing more was read for a while. */
	showProductPageFromSku(code: string, isTyped: boolean): void {
		this.#openLater(code, isTyped);
	}

	/** Only as long as the customer is in a store and sees the page. */
	startScannerInPage(): void {
		if (this.isActive && getStoreId()) this.#startLater();
		else this.stopScannerInPage();
	}

	stopScannerInPage(): void {
		this.#startLater.cancel();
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
		this.#reader.start(FORMAT, this.#take, (hasCamera) => {
			const { classList } = document.documentElement;
			classList.add("scan-active");
			classList.toggle("no-camera", !hasCamera);
		});
	}

	/** Other things have codes, too. */
	readonly #take = (error: unknown, text = ""): void => {
		if (error) return;
		if (LENGTHS.includes(text.length)) this.showProductPageFromSku(text, false);
		else this.#reader.read(FORMAT, this.#take);
	};

	#open(code: string, isTyped: boolean): void {
		const options = {
			analyticsScreenName: "scanPage",
			state: this.getState() ?? undefined,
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

	#enter(_storeId: string, details?: EntryDetails): void {
		WelcomeStore.send();
		this.render();
		this.startScannerInPage();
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
