import context from "ambientbox";
import { ImageView, type PageViewOptions, setContent } from "paneworks";
import type { Continuation } from "routeworks";
import { CorePage, utils } from "vendora";
import country_language_selector_page from "./country_language_selector_page";
import FormCountryLanguageSelectorView from "./FormCountryLanguageSelectorView";
import "./CountryLanguageSelectorPage.css";

/**
 * The first screen of all: for which country the shop opens, and in which language. The
 * app starts anew with every choice, so that all of it follows. Raises "end" when the
 * choice is confirmed and the app runs with it.
 */
export default class CountryLanguageSelectorPage extends CorePage {
	override readonly isPrivate = false;
	#form = new FormCountryLanguageSelectorView();
	#isWaiting = false;
	readonly #language = utils.getLanguage();

	constructor(options?: PageViewOptions) {
		super(options);
		this.listenTo(this.#form, "submit", this.onFormSubmit);
		this.listenTo(this.#form, "change:country", this.onCountryChange);
		this.listenTo(this.#form, "change:language", this.onLanguageChange);
		this.listenTo(context.pubsub, "error", this.onError);
	}

	/** Holds the first-run screen in front until its choice is confirmed. */
	static present(next: Continuation): void {
		if (utils.getCountryLanguageInitialized()) {
			next();
			return;
		}
		window.removeBootPlaceholder?.();
		const { viewstack } = context;
		if (viewstack.getFirstInstanceFromClassType(CountryLanguageSelectorPage))
			return;
		const options = { swipeBack: false, animated: false };
		const page = new CountryLanguageSelectorPage(options);
		page.once("end", () => {
			viewstack.popView(page);
			next();
		});
		viewstack.pushView(page, { animated: false });
	}

	/** As the analytics know the screen. */
	override getName(): string {
		return "country-language-selector";
	}

	override addClass(): string {
		return "country-language-selector-page";
	}

	override onRender(rendered: boolean): unknown {
		super.onRender(rendered);
		if (!rendered) this.#build();
		return this;
	}

	onFormSubmit(): void {
		utils.setCountryLanguageInitialized();
		const isRunning =
			getRunningCountry() === utils.getCountryCode() &&
			this.#language === utils.getLanguage();
		if (isRunning) this.trigger("end");
		else context.pubsub.trigger("app:restart");
	}

	onLanguageChange(language: string): void {
		context.pubsub.trigger("change:language", language);
	}

	/** Only the shop itself knows the languages of another country. */
	onCountryChange(country: string): void {
		this.#wait(country !== getRunningCountry());
		context.pubsub.trigger("change:country", country);
	}

	/** Nobody else tells the customer yet why nothing happens. */
	onError(): void {
		if (!this.#isWaiting) return;
		this.#wait(false);
		const message = utils.l("ERRORS->INTERNET_DISCONNECTED");
		this.#form.announceFault("countryIso", message);
	}

	#wait(isWaiting: boolean): void {
		this.#isWaiting = isWaiting;
		this.#form.showWaiting(isWaiting);
	}

	#build(): void {
		const { content } = this.cache;
		setContent(content, country_language_selector_page());
		const picture = {
			src: "assets/img/countryLanguageSelectorIcon.svg",
			viewport: { width: 100, height: 100 },
		};
		const place = ".country-language-selector-image";
		this.createSubView("picture", ImageView, picture, place);
		this.showSubView("form", this.#form, ".country-language-selector-text");
	}
}

function getRunningCountry(): string | undefined {
	return utils.getCountryRecord()?.params.countryCode;
}
