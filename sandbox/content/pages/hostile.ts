import type { ComponentType } from "../Component";

/**
 * A page that an attacker with access to the editors' tool could write. An attack that works
 * adds the name of its field to `window.broken`, or covers more than its place on the page.
 * The lookbook fills the whole page, so it only comes when `wanted` names it.
 */
export function hostilePage(wanted?: string) {
	const components = Object.entries(fields)
		.filter(([type]) => (wanted ? type === wanted : type !== "lookbook"))
		.map(([type, names]) => ({ type, ...trapped(type, names) }));
	return {
		title: markup("title"),
		components: [...components, { type: markup("type") }],
	};
}

/** The fields of each type. "list.field" is a field of the only record in a list. */
const fields: Record<ComponentType, string> = {
	banner: "imageUrl imageWideUrl text color",
	"banner-welcome": "imageUrl imageWideUrl text color",
	"banner-text": "title text",
	"banner-store": "title text",
	video: "imageUrl videoId text",
	"banner-giftcard": "imageUrl text color width",
	"banner-fidelity": "imageUrl text color width",
	"banner-curvy":
		"imageCurvyUrl imageNormalUrl textCurvy textNormal color width",
	"navigation-item": "iconUrl text color",
	"banner-categories":
		"display categories.imageUrl categories.text categories.actionUrl",
	"banner-accordion": "title text",
	"banner-newsletter": "title subtitle buttonText curvy",
	lookbook: "url",
	"banner-promo":
		"align backgroundColor imageUrl anchorImage labelVisible labelText labelTextColor labelBackgroundColor title titleColor description descriptionColor expiryDescription expiryDescriptionColor buttonText buttonTextColor buttonColor",
	"banner-promo-index":
		"title titleColor description descriptionColor items.id items.title items.titleColor items.backgroundColor items.imageUrl",
	"banner-promo-description":
		"id backgroundColor imageUrl subTitle subTitleColor title titleColor description descriptionColor rulesDescription rulesDescriptionColor buttonText buttonTextColor buttonColor infoText infoTextColor infoLinkText infoLinkTextColor infoLinkUrl validityDescription validityDescriptionColor",
	"banner-product-vertical-list":
		"imageUrl text productinfo products.code products.name products.summary products.color products.url products.salePercentageValue products.basePrice products.images products.variantsSwatches",
	"banner-product-horizontal-list":
		"title imageUrl buttonText productinfo products.code products.name products.summary products.color products.url products.salePercentageValue products.basePrice products.images products.variantsSwatches",
	"fidelity-info-box":
		"title border backgroundColor body.title body.text body.buttonText1 body.buttonAction1",
	"fidelity-cta":
		"title text backgroundColor buttonText1 buttonAction1 buttonText2 buttonAction2",
	"fidelity-image-view": "imageUrl backgroundColor",
	"fidelity-text": "title text backgroundColor",
	"fidelity-thresholds": "title backgroundColor",
	"fidelity-card": "title backgroundColor",
	"fidelity-points-recap": "title backgroundColor",
};

function trapped(type: string, names: string): object {
	const component: Record<string, unknown> = {
		actionUrl: script(`${type}.actionUrl`),
		facets: [{ facet: markup(`${type}.facets`), value: "x&lang=xx#y" }],
	};
	for (const name of names.split(" ")) {
		const [field = "", below] = name.split(".");
		const trap = attackIn(below ?? field, `${type}.${name}`);
		if (!below) component[field] = trap;
		else {
			const [record] = (component[field] ?? [{}]) as [object];
			component[field] = [{ ...record, [below]: trap }];
		}
	}
	return component;
}

/** Chooses the attack by the name of the field, which shows how the app uses the value. */
function attackIn(field: string, name: string): unknown {
	if (/^(labelVisible|curvy|productinfo|border)$/.test(field)) return true;
	if (field === "basePrice") return { value: 1, currencyIso: markup(name) };
	if (field === "images") return [{ format: "product", url: picture(name) }];
	if (field === "variantsSwatches")
		return [{ code: word(name), image: picture(name) }];
	if (/(color|anchorImage)$/i.test(field)) return style(name);
	if (/^(id|videoId|code|align|width|display)$/.test(field)) return word(name);
	if (/^(url|actionUrl|infoLinkUrl|buttonAction.)$/.test(field))
		return script(name);
	return /Url$/.test(field) ? picture(name) : markup(name);
}

function attackFor(name: string): string {
	return `(window.broken??=[]).push('${name}')`;
}

/** Works when the app shows the text as markup. Its style hides the whole app. */
function markup(name: string): string {
	const trap = attackFor(name);
	return `</div></template>"'\`<img src="x" onerror="${trap}"><script>${trap}</script><style>body{display:none!important}</style><a href="javascript:${trap}" style="position:fixed;inset:0;z-index:99999">${name}</a>`;
}

/** Works when the app opens the address. */
function script(name: string): string {
	return `javascript:${attackFor(name)}`;
}

/** Works when the app writes the address into markup or a style without escaping it. */
function picture(name: string): string {
	return `x" onerror="${attackFor(name)}" y="); position: fixed; inset: 0; z-index: 99999; background: red; (`;
}

function style(name: string): string {
	return `red; position: fixed; inset: 0; z-index: 99999" onclick="${attackFor(name)}`;
}

/** Works when the app builds a selector with the text: the selector then matches every element. */
function word(name: string): string {
	return `x"], *, [id="${name}`;
}
