import context from "ambientbox";
import { create } from "classbin";
import { Emitter } from "modelbase";
import { ModalView } from "paneworks";
import {
	initializeStorePickingMiddleware,
	loadTexts,
	loadViews,
	StorePickingController,
} from "shelfora";
import { Cache } from "stashbox";
import { openClient } from "tidewire";
import {
	CountrySettings,
	loadViews as loadShopViews,
	type PushNotification,
	Stores,
	utils,
} from "vendora";
import { afterAll, beforeAll, vi } from "vitest";
import { Camera } from "./Camera";
import { followDatabase, isAnswerDue } from "./databaseTraffic";
import { getRunning } from "./requests";
import { type Shop, useShop } from "./Shop";
import { openScreen, startServices } from "./services";

const TICK_MS = 10;
const REAL_TICK_MS = 5;
/** After some time has passed, the app gets this many more turns to finish its work. */
const SETTLING_TURNS = 3;
/** A later tap isn't part of a double tap. */
const DOUBLE_TAP_MS = 600;
/** How long the customer waits for an answer. */
const TIMEOUT_MS = 5000;
const setRealTimeout = window.setTimeout.bind(window);

// Loads all pages with this file, so that no test has to wait for them.
await Promise.all([loadViews(), loadShopViews()]);

type Hear = (message: PushNotification, answer: () => void) => void;

/** The functions of the phone's clock. */
const CLOCK = [
	"setTimeout" as const,
	"clearTimeout" as const,
	"requestAnimationFrame" as const,
	"cancelAnimationFrame" as const,
	"Date" as const,
];

/**
 * Opens the shop, with its stores, for the tests of a file. The phone's clock stands still until
 * a visit lets time pass. All tests share it: a new one would forget the timers that are left.
 */
export function useStores(): Shop {
	const shop = useShop();
	beforeAll(() => {
		followDatabase();
		vi.useFakeTimers({ toFake: CLOCK });
	});
	afterAll(() => {
		vi.useRealTimers();
	});
	return shop;
}

/** A phone in a store, with the parts of the app that a visit needs. A test lets the time pass. */
export class StoreVisit {
	readonly camera = new Camera();
	/** Whether the phone knows its position. */
	knowsPosition = true;
	readonly errors: unknown[] = [];
	#hear?: Hear;
	#time = Promise.resolve();

	private constructor(readonly shop: Shop) {}

	static async begin(shop: Shop): Promise<StoreVisit> {
		await startServices();
		await loadTexts("en");
		await openClient({
			databaseURL: `${shop.address.replace("http", "ws")}?ns=shop`,
		});
		context.settings.set("app:started", true);
		for (const tip of [
			"scanner-page-in-store",
			"storepicking-id",
			"wishlist-in-store",
			"storpicking-monitor-widget",
			"scan-out-of-store",
		])
			context.settings.set(`tooltip:${tip}:counter-view`, 5);
		return new StoreVisit(shop).start();
	}

	/** Starts the app again. What the device stores stays. */
	start(): this {
		const { camera } = this;
		context.pubsub?.off();
		context.locator?.stopListening();
		document.documentElement.className = "";
		window.plugins = { cameraScanner: camera };
		camera.isOn = false;
		const pubsub = new Emitter();
		const state = openScreen();
		const params = { countryCode: "it" };
		const getCurrentPosition = async () => {
			if (!this.knowsPosition) throw { code: 1 };
			return { latitude: 45.4642, longitude: 9.19 };
		};
		const position = { latitude: 0, longitude: 0 };
		Object.assign(context, {
			pubsub,
			state,
			cache: new Cache(),
			collections: {},
			countrySettings: new CountrySettings({}, { params }),
			geolocation: { getCurrentPosition, getLastKnownPosition: () => position },
			models: {},
			nativeUtilities: {
				hasANotificationAlreadyBeenSentToThisStoreToday: (
					_storeId: string,
					done: (isGreeted: boolean) => void,
				) => done(true),
			},
			dialogs: { alert() {}, confirm() {} },
			pushNotificationController: {
				register: (_type: string, hear: Hear) => {
					this.#hear = hear;
				},
				sendTag() {},
				deleteTag() {},
			},
			storePickingMonitor: undefined,
			tabs: Object.assign(new Emitter(), {
				el: document.body,
				getActiveState: () => state,
			}),
		});
		pubsub.on("error", (error) => this.errors.push(error));
		const next = () => {};
		utils.Locator.middleware({ delayRetryEntered: 0 })(context, next);
		initializeStorePickingMiddleware(context, next);
		const { locator } = context;
		for (const name of ["in:locator", "out:locator"])
			locator.on(name, (storeId) => pubsub.trigger(name, storeId));
		context.collections.stores = new Stores(
			["1001", "1009"].map((storeId) => ({
				storeId,
				code: storeId,
				name: storeId,
				enabledForRFID: true,
			})),
		);
		locator.setCollection(context.collections.stores).retryEntered();
		StorePickingController.initializeWidgetMonitorMiddleware(context, next);
		StorePickingController.openScannerPage(state);
		return this;
	}

	enter(storeId: string): void {
		context.pubsub.trigger("store:in", storeId, { qrcode: true });
	}

	leave(): void {
		context.locator.storeOut({ force: true });
	}

	/** Taps a button of the strip, if it shows. */
	tap(selector: string): void {
		const strip = context.storePickingMonitor?.el;
		const button = strip?.querySelector<HTMLElement>(selector);
		if (button?.checkVisibility()) button.click();
	}

	/** Scans a label, and closes the product that opens. */
	async scan(code: string): Promise<void> {
		const { viewstack } = context;
		const find = () => viewstack.getFirstInstanceFromClassType(ModalView);
		if (!this.camera.isOn) return;
		this.camera.read(code);
		for (let tries = 0; tries < 40 && !find(); tries++) await this.pass(500);
		const sheet = find();
		if (sheet) viewstack.popView(sheet);
	}

	add(sku: string): Promise<unknown> {
		return new Promise((resolve) =>
			StorePickingController.addProduct(sku, resolve),
		);
	}

	/** Opens the list of requests, taps its button twice, and closes the list. */
	async ask(): Promise<void> {
		StorePickingController.openSizeRequestPoint();
		await this.pass(1000);
		const { viewstack } = context;
		const point = viewstack.getViewActive();
		const button = point?.el.querySelector<HTMLElement>(".js-request");
		if (button?.checkVisibility()) {
			button.click();
			await this.pass(DOUBLE_TAP_MS);
			button.click();
		}
		await this.pass(TIMEOUT_MS);
		viewstack.popView(point);
		await this.pass(1000);
	}

	/** Lets a push message with this action arrive. */
	hear(action: string): void {
		const message = create("PushNotification", { id: "1", data: { action } });
		this.#hear?.(message, () => {});
	}

	/** The texts on the strip. */
	read(): { number: string; message: string } {
		const strip = context.storePickingMonitor?.el;
		const text = (name: string) =>
			strip?.querySelector(`.js-${name}`)?.textContent?.trim() ?? "";
		const isFailed = strip?.classList.contains("request-id-fail");
		return {
			number: isFailed ? "" : text("picking-id"),
			message: text("message"),
		};
	}

	/** Lets time pass on the phone. Its clock stands still while the shop answers, so that a busy machine causes no timeouts. */
	async pass(ms: number): Promise<void> {
		let isOver = false;
		setTimeout(() => {
			isOver = true;
		}, ms);
		while (!isOver)
			await this.#goOn(() => {
				vi.advanceTimersToNextTimer();
				return passTurn();
			});
		for (let turn = 0; turn < SETTLING_TURNS; turn++) {
			await waitRealTime(REAL_TICK_MS);
			await this.#goOn(() => vi.advanceTimersByTimeAsync(TICK_MS));
		}
	}

	/** Queues the calls, because several can let time pass at once. */
	#goOn(advance: () => Promise<unknown>): Promise<void> {
		this.#time = this.#time.then(async () => {
			while (getRunning() > 0 || isAnswerDue())
				await waitRealTime(REAL_TICK_MS);
			await advance();
		});
		return this.#time;
	}
}

/** Lets everything run that is due. A timer would pause for 4 ms, thousands of times. */
function passTurn(): Promise<void> {
	return scheduler.postTask(() => {});
}

function waitRealTime(ms: number): Promise<void> {
	return new Promise((resolve) => setRealTimeout(resolve, ms));
}
