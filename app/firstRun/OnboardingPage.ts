import context from "ambientbox";
import { getClass } from "classbin";
import type { EventTable } from "modelbase";
import { CarouselView, type PageViewOptions, setContent } from "paneworks";
import type { Continuation } from "routeworks";
import { type AnalyticsEvent, CorePage, utils } from "vendora";
import { loadPages } from "../boot/pages";
import { l } from "../localizations";
import onboarding_page from "./onboarding_page";
import "./OnboardingPage.css";

const ANSWER_TIMEOUT_MS = 5000;
const SLIDE_MS = 600;
const LEAVE_DELAY_MS = 350;
const PAGES_TIMEOUT_MS = 2000;
const STORE_SEARCH_DELAY_MS = 500;
/** Above the tabs and below the sign-in. */
const Z_INDEX = 900;

/**
 * Introduces the app, and asks for the position and for notifications, once after it was
 * installed. Raises "end" when the customer has answered the last question, also with no.
 */
export default class OnboardingPage extends CorePage {
	override readonly isPrivate = false;
	carousel: CarouselView | undefined;
	backgroundRequestButtonClicked = false;

	constructor(options?: PageViewOptions) {
		super(options);
		this.debounce("onManageForegroundGeolocationPermission");
		this.debounce("onManageBackgroundGeolocationPermission");
		this.debounce("onManagePushNotificationPermission");
		// A double tap mustn't skip a slide.
		this.debounce("onPaginationClick");
	}

	/** Shows the slides before the app's first page. Later starts skip them. */
	static present(next: Continuation): void {
		if (utils.hasBeenStarted()) {
			next();
			return;
		}
		window.removeBootPlaceholder?.();
		const { viewstack } = context;
		if (viewstack.getFirstInstanceFromClassType(OnboardingPage)) return;
		const page = new OnboardingPage({ swipeBack: false, animated: false });
		page.once("end", () => finish(page, next));
		viewstack.pushView(page, { animated: false });
		loadPages().catch(() => {});
	}

	/** The name of the screen in the analytics. */
	override getName(): string {
		return "tutorial";
	}

	override addClass(): string {
		return "onboarding-page";
	}

	override events(): EventTable {
		return {
			"click .js-manage-foreground-location":
				"onManageForegroundGeolocationPermission",
			"click .js-manage-background-location":
				"onManageBackgroundGeolocationPermission",
			"click .js-manage-push-notification":
				"onManagePushNotificationPermission",
			"click .js-pagination": "onPaginationClick",
		};
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	/** The whole page is the carousel: it has neither a bar nor content of its own. */
	override onRender(rendered: boolean): unknown {
		if (rendered) return this;
		const texts = {
			geolocationBackgroundText: this.getGeolocationBackgroundText(),
			pushNotificationActionText: this.getPushNotificationActionText(),
		};
		setContent(this.el, onboarding_page(texts));
		this.checkFidelitySlide();
		this.carousel = new CarouselView({
			el: this.$(".slides").get(0),
			bullets: this.$(".js-pagination").get(0),
			duration: SLIDE_MS,
			oneWay: true,
		});
		this.addSubView("carousel", this.carousel);
		this.listenTo(this.carousel, "change", this.onSlideChange);
		this.onSlideChange(this.carousel);
		return this;
	}

	/** Only Italy has a loyalty card. */
	checkFidelitySlide(): void {
		if (!utils.currentCountryIsItaly()) this.#find("slide-fidelity")?.remove();
	}

	onSlideChange({ index, isHeld }: CarouselView): void {
		this.$(".js-pagination").prop("disabled", isHeld);
		track("onboarding_page", { pageNumber: index + 1 });
	}

	/** A tap leads to the next slide, as a swipe does. */
	onPaginationClick(): void {
		this.carousel?.next();
	}

	/** A customer who refuses the position isn't asked to allow it while the app is closed. */
	async onManageForegroundGeolocationPermission(): Promise<void> {
		const notificationType = "geolocation";
		track("onboarding_action", { notificationType, actionLabel: "active" });
		const active = await askForPosition();
		track("onboarding_native_action", { notificationType, active });
		if (!active) this.#skip("slide-geolocation-background");
		this.#leave("slide-geolocation-foreground");
	}

	/** Goes on after some seconds, because the system may never answer. */
	async onManageBackgroundGeolocationPermission(): Promise<void> {
		if (this.backgroundRequestButtonClicked) return;
		this.backgroundRequestButtonClicked = true;
		this.#find("js-manage-background-location")?.classList.add("disabled");
		const timeout = new Promise((resolve) =>
			setTimeout(resolve, ANSWER_TIMEOUT_MS),
		);
		await Promise.race([askForPosition(true), timeout]);
		this.#leave("slide-geolocation-background");
	}

	/** Goes on after some seconds, because the system may never answer. */
	onManagePushNotificationPermission(): void {
		const notificationType = "notification";
		const end = () => this.trigger("end");
		const timer = setTimeout(end, ANSWER_TIMEOUT_MS);
		const finish = (_error: unknown, isGranted = false) => {
			clearTimeout(timer);
			end();
			if (!isGranted) return;
			const data = { notificationType, active: true };
			track("onboarding_native_action", this.getName(), data);
		};
		context.pushNotificationController.promptNativeRequest(finish);
		const data = { notificationType, actionLabel: "active" };
		track("onboarding_action", this.getName(), data);
	}

	getGeolocationBackgroundText(): string {
		return context.device.isAndroid()
			? l("ONBOARDING->SLIDE_ANDROID_GEOLOCATION_BACKGROUND_TEXT")
			: l("ONBOARDING->SLIDE_IOS_GEOLOCATION_BACKGROUND_TEXT");
	}

	getPushNotificationActionText(): string {
		return l(utils.areMessagesAlwaysAllowed() ? "START" : "ONBOARDING->MANAGE");
	}

	#find(name: string): HTMLElement | null {
		return this.el.querySelector(`.${name}`);
	}

	/** Removes a slide, unless the customer has come to it already. */
	#skip(name: string): void {
		const slide = this.#find(name);
		const { index = 0, slides = [] } = this.carousel ?? {};
		if (slide && slides.indexOf(slide) > index) slide.remove();
	}

	/** Goes on only from this slide: an answer can come late, or twice. */
	#leave(name: string): void {
		if (this.carousel?.current === this.#find(name)) this.carousel?.next();
	}
}

/** Asks whether the app may use the position: while it is open, or with `always` also while it is closed. */
async function askForPosition(always = false): Promise<boolean> {
	try {
		const answer = await context.geolocation.promptNativeRequest(always);
		return answer.foreground;
	} catch {
		return false;
	}
}

function track(...event: AnalyticsEvent): void {
	context.pubsub.trigger("analytics", ...event);
}

/**
 * Opens the first tab behind the last slide, and the sign-in in front of the tab. The sign-in
 * is loaded with the other pages during the slides. If it isn't there yet, the customer signs
 * in later.
 */
async function finish(page: OnboardingPage, next: Continuation): Promise<void> {
	const { locator, viewstack } = context;
	utils.appRunned();
	await loadPages(PAGES_TIMEOUT_MS).catch(() => {});
	page.setZindex(Z_INDEX);
	next();
	if (getClass("SignInModal"))
		utils.openSignIn({ guestSignIn: true, subtitle: l("SIGNIN->SUBTITLE") });
	locator?.retryEntered({ force: true, delay: STORE_SEARCH_DELAY_MS });
	setTimeout(() => viewstack.popView(page), LEAVE_DELAY_MS);
}
