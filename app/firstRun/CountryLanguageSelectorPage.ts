import context from "ambientbox";
import { ImageView, type PageViewOptions, setContent } from "paneworks";
import type { Continuation } from "routeworks";
import { CorePage, utils } from "vendora";
import country_language_selector_page from "./country_language_selector_page";
import FormCountryLanguageSelectorView from "./FormCountryLanguageSelectorView";
import "./CountryLanguageSelectorPage.css";

/**
 * The first screen of a new customer, who chooses a country and a language. Each choice
 * restarts the app. Raises "end" when the choice is confirmed and the app runs with it.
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

	/** Shows the page until the choice is confirmed, and then goes on. Later starts skip it. */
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

	/** The name of the screen in the analytics. */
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

	/** Blocks the button until the shop has sent the languages of the new country. */
	onCountryChange(country: string): void {
		this.#wait(country !== getRunningCountry());
		context.pubsub.trigger("change:country", country);
	}

	/** Shows the error at the field: there are no toasts yet. */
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
