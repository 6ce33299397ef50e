/*
 * Turns a list of slide descriptions into the markup that the onboarding page hands to its
 * carousel. Texts that depend on the device or its settings come in through `texts`; the others
 * are looked up here. The class names tie the markup to the page, which finds slides and buttons
 * by them.
 */
import { html, type Markup } from "paneworks";
import { l } from "../localizations";

interface Slide {
	/**
	 * Becomes the slide's second class. The page uses it to remove a slide or to check which one
	 * is in front, so a new name has to be changed there too.
	 */
	name: string;
	title: string;
	/**
	 * File name without its extension, in the onboarding image folder.
	 */
	picture: string;
	text: string;
	/** A slide with a button can't be swiped away: it asks the customer for something. */
	action?: { name: string; text: string };
}

interface Onboarding {
	/** Says how to allow the position while the app is closed, which differs between systems. */
	geolocationBackgroundText: string;
	/**
	 * Reads "START" when messages are allowed already, and otherwise "ONBOARDING->MANAGE".
	 */
	pushNotificationActionText: string;
}

/** The slides, in their order. */
export default (texts: Onboarding): Markup => {
	// The order matters: the background question must follow the foreground one, since a refusal
	// removes only a slide that is still ahead, and the notification question must be last, since
	// its answer ends the introduction.
	const slides: Slide[] = [
		{
			name: "slide-welcome",
			title: l("ONBOARDING->SLIDE_WELCOME_TITLE"),
			picture: "logo",
			text: l("ONBOARDING->SLIDE_WELCOME_TEXT"),
		},
		{
			name: "slide-geolocation-foreground",
			title: l("ONBOARDING->SLIDE_GEOLOCATION_TITLE"),
			picture: "geolocation",
			text: l("ONBOARDING->SLIDE_GEOLOCATION_FOREGROUND_TEXT"),
			action: {
				name: "js-manage-foreground-location",
				text: l("ONBOARDING->MANAGE"),
			},
		},
		{
			name: "slide-geolocation-background",
			title: l("ONBOARDING->SLIDE_GEOLOCATION_TITLE"),
			picture: "geolocation",
			text: texts.geolocationBackgroundText,
			action: {
				name: "js-manage-background-location",
				text: l("ONBOARDING->MANAGE"),
			},
		},
		{
			name: "slide-catalogue",
			title: l("ONBOARDING->SLIDE_CATALOGUE_TITLE"),
			picture: "catalogue",
			text: l("ONBOARDING->SLIDE_CATALOGUE_TEXT"),
		},
		{
			name: "slide-fidelity",
			title: l("ONBOARDING->SLIDE_FIDELITY_TITLE"),
			picture: "fidelity",
			text: l("ONBOARDING->SLIDE_FIDELITY_TEXT"),
		},
		{
			name: "slide-push-notification",
			title: l("ONBOARDING->SLIDE_PUSH_NOTIFICATION_TITLE"),
			picture: "notification",
			text: l("ONBOARDING->SLIDE_PUSH_NOTIFICATION_TEXT"),
			action: {
				name: "js-manage-push-notification",
				text: texts.pushNotificationActionText,
			},
		},
	];
	// The pagination button starts empty, and is handed to the carousel as the place for its
	// bullets.
	return html`
<div class="slides">${slides.map(createSlide)}</div>
<button type="button" class="bullets pagination js-pagination" aria-label="${l("START")}"></button>`;
};

/**
 * A slide with an action gets the "no-swipe" class, and its button carries the action's name as a
 * class, which must match a selector in the page's `events`.
 */
function createSlide({ name, title, picture, text, action }: Slide): Markup {
	return html`
<div class="slide ${name} ${action && "no-swipe"}" role="group" aria-label="${title}" tabindex="-1">
	<div class="container-header">
		<div class="wrapper-center">
			<h1 class="title">${title}</h1>
			<img src="assets/img/onboarding/${picture}.svg" width="780" height="560" alt="">
		</div>
	</div>
	<div class="container-text">
		<div class="message js-message">${text}</div>
		${action && html`<button type="button" class="important-button block-button button-ok ${action.name}">${action.text}</button>`}
	</div>
</div>`;
}
