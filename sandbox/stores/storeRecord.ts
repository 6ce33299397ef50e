import type { Language } from "../catalogue/languages";
import { PICTURES_PATH } from "../catalogue/pictures";
import { ORIGIN } from "../http/origin";
import { weekOf } from "./hours";
import { noticeOf } from "./notices";
import type { Store } from "./Store";

const countryNames: Record<string, string> = { it: "Italia", es: "España" };

/** A store as the commerce back end describes it, in the customer's language. */
export function storeRecordOf(store: Store, language: Language) {
	const { id, phone, postalCode, country } = store;
	const name = html(store.name);
	return {
		storeId: id,
		code: id,
		name,
		displayName: store.name,
		postalCode,
		address: {
			id: `88${id}`,
			line1: html(store.line1),
			line2: store.line2,
			postalCode,
			town: html(store.town),
			district: store.town,
			province: store.province,
			region: store.region,
			phone,
			phoneNumber: phone,
			country: {
				isocode: country.toUpperCase(),
				name: countryNames[country],
			},
		},
		geoPoint: { latitude: store.latitude, longitude: store.longitude },
		images: picturesOf(store).map((picture) => ({
			url: `${ORIGIN}${PICTURES_PATH}/${picture}.webp`,
		})),
		comunication: noticeOf(id)?.[language] ?? "",
		clickAndCollect: store.collects,
		enabledForRFID: store.takesRequests,
		favourite: false,
		openingTimes: openingTimesOf(store, language),
	};
}

/**
 * A day on which the store opens once has other fields than a day on which it opens several times.
 */
function openingTimesOf({ hours }: Store, language: Language) {
	return weekOf(hours).map(({ name, slots }) => {
		const day = { weekDay: name[language], closed: slots.length === 0 };
		const [slot, second] = slots;
		if (!slot) return day;
		if (!second)
			return {
				...day,
				openingTime: { formattedHour: slot[0] },
				closingTime: { formattedHour: slot[1] },
			};
		const openingTimeSlots = slots.map(([openFormatted, closeFormatted]) => {
			return { openFormatted, closeFormatted };
		});
		return { ...day, openingTimeSlots };
	});
}

/** The picture of the shop's front: houses look different in each region. */
const fronts: Record<string, string> = {
	"Emilia-Romagna": "shop-front-brick",
	Toscana: "shop-front-ochre",
	Lazio: "shop-front-ochre",
	Campania: "shop-front-ochre",
	Piemonte: "shop-front-grey",
	"Trentino-Alto Adige": "shop-front-grey",
	Puglia: "shop-front-white",
	Sicilia: "shop-front-white",
	Andalucía: "shop-front-white",
	Cataluña: "shop-front-ochre",
	"País Vasco": "shop-front-grey",
};

function picturesOf({ region, hours }: Store): string[] {
	if (hours === "none") return [];
	const front = fronts[region] ?? "shop-front";
	return [front, "banner-office", "banner-autumn-wide"];
}

/** Writes special characters, such as "è", as character references, because the back end does. */
function html(text: string): string {
	return text.replace(
		/[&<>'\u0080-\uffff]/g,
		(letter) => `&#${letter.charCodeAt(0)};`,
	);
}
