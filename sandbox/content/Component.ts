import type { Texts } from "../catalogue/languages";
import type { Product } from "../catalogue/Product";

/** One text for all languages, or one for each language. */
export type Text = string | Texts;

export interface Facet {
	facet: string;
	value: string;
}

/** What a tap opens: a path of the app or a web address, with filters for its products. */
interface Target {
	actionUrl?: Text;
	facets?: Facet[];
}

/** A text, and its colour in a second field whose name ends in "Color". */
type Colored<Name extends string> = { [N in Name]?: Text } & {
	[N in `${Name}Color`]?: string;
};

interface Picture {
	imageUrl: string;
	/** The picture for tablets, with the garments on the right. */
	imageWideUrl?: string;
	text: Text;
	color?: string;
}

interface Half extends Picture {
	width: "full" | "half";
}

interface Action {
	buttonText1?: Text;
	buttonAction1?: PageAction;
	buttonText2?: Text;
	buttonAction2?: PageAction;
}

type PageAction =
	| "navigate-login"
	| "navigate-signup"
	| "activate-card"
	| "renew-card"
	| "scroll-to-thresholds"
	| "navigate-faq"
	| "navigate-rules"
	| "navigate-store-locator";

type Customer = "guest" | "no-fidelity" | "logged" | "all";

/** One part of the loyalty page. */
interface Widget {
	visibleForUsers?: Customer[];
	wide?: boolean;
	backgroundColor?: string;
}

interface ProductList {
	products: Product[];
	/** Whether names and prices stand below the pictures. */
	productinfo: boolean;
	imageUrl?: string;
}

/** The fields of each type of component. Rich texts may have markup. */
interface Fields {
	banner: Picture;
	"banner-welcome": Picture;
	"banner-text": { title?: Text; text: Text };
	"banner-store": object;
	video: { imageUrl: string; videoId: string; text: Text };
	"banner-giftcard": Half;
	"banner-fidelity": Half;
	"banner-curvy": {
		imageCurvyUrl: string;
		imageNormalUrl: string;
		textCurvy: Text;
		textNormal: Text;
		color?: string;
		width: "full" | "half";
	};
	"navigation-item": { iconUrl?: string; text: Text; color?: string };
	"banner-categories": {
		display: "single" | "double";
		categories: ({ imageUrl: string; text: Text } & Target)[];
	};
	"banner-accordion": { title: Text; text: Text };
	"banner-newsletter": {
		title: Text;
		subtitle: Text;
		buttonText: Text;
		curvy?: boolean;
	};
	lookbook: { url: Text };
	"banner-promo": {
		align: "left" | "center" | "right";
		backgroundColor: string;
		imageUrl: string;
		anchorImage: string;
		labelVisible?: boolean;
		labelText?: Text;
		labelTextColor?: string;
		labelBackgroundColor?: string;
		buttonText: Text;
		buttonTextColor: string;
		buttonColor: string;
	} & Colored<"title" | "description" | "expiryDescription">;
	"banner-promo-index": {
		items: {
			id: string;
			title: Text;
			titleColor?: string;
			backgroundColor?: string;
			imageUrl: string;
		}[];
	} & Colored<"title" | "description">;
	"banner-promo-description": {
		id: string;
		backgroundColor?: string;
		imageUrl?: string;
		buttonText: Text;
		buttonTextColor?: string;
		buttonColor?: string;
		infoLinkUrl?: Text;
	} & Colored<
		| "subTitle"
		| "title"
		| "description"
		| "rulesDescription"
		| "infoText"
		| "infoLinkText"
		| "validityDescription"
	>;
	"banner-product-vertical-list": ProductList & { text?: Text };
	"banner-product-horizontal-list": ProductList & {
		title?: Text;
		buttonText?: Text;
	};
	"fidelity-info-box": Widget & {
		title?: Text;
		border?: boolean;
		body: ({
			title?: Text;
			text: Text;
			visibleForUsers?: Customer[];
		} & Action)[];
	};
	"fidelity-cta": Widget & Action & { title: Text; text: Text };
	"fidelity-image-view": Widget & { imageUrl: string };
	"fidelity-text": Widget & { title?: Text; text: Text };
	"fidelity-thresholds": Widget & { title: Text };
	"fidelity-card": Widget;
	"fidelity-points-recap": Widget & { title?: Text };
}

export type ComponentType = keyof Fields;

/** One part of a page, as editors fill it in. */
export type Component = {
	[Type in ComponentType]: { type: Type } & Fields[Type] & Target;
}[ComponentType];

export interface Page {
	title: Text;
	components: Component[];
	/** The next version of the components. Only editors see it. */
	nextComponents?: Component[];
}
