/*
 * Serves what the editors write: folders of icons, films and lookbook files, the looks in one
 * language, and the pages by path. A page request finds the page for its country, chooses between
 * the present and the next version, and translates the result as the last step, so the stored
 * pages can hold several languages.
 */
import { fileURLToPath } from "node:url";
import { isLanguage } from "../catalogue/languages";
import { ICONS_PATH } from "../content/links";
import { looksIn } from "../content/looks";
import { findPage, LOOKBOOK_PATH } from "../content/pages";
import { translate } from "../content/translate";
import { refusal } from "../customers/refuse";
import { BASE } from "../gateway/paths";
import { Service } from "../http/service";
import { WebRoot } from "../http/web-root";
import type { Sandbox } from "../sandbox";

const ONE_HOUR = "max-age=3600";

/** The pages that the brand's editors write. */
export default function content(sandbox: Sandbox): void {
	const { gateway, services, folders } = sandbox;
	folders.push(
		new WebRoot(folder("icons"), ICONS_PATH, ONE_HOUR),
		new WebRoot(folder("films"), "/films", ONE_HOUR),
		new WebRoot(folder("lookbook"), LOOKBOOK_PATH),
	);

	const looks = new Service("/looks");
	// A language that isn't known falls back to English instead of giving an error.
	looks.on("GET /:language", (_, { language }) =>
		looksIn(isLanguage(language) ? language : "en"),
	);
	services.push(looks);

	gateway.on(`GET ${BASE}/pages`, (call, params) => {
		const { path = "", lang } = call.query;
		// The address carries the country in capitals, as in "IT", while the pages are looked up
		// with "it".
		const country = params.country.toLowerCase();
		const page = findPage(path, country);
		if (!page)
			throw refusal(call, 404, {
				type: "UnknownPageError",
				reason: "unknown",
				message: {
					en: "We can't find this page",
					it: "Non troviamo questa pagina",
					es: "No encontramos esta página",
				},
				subject: "path",
			});
		// A page without a next version uses its present components for both, so editors see the
		// normal page there.
		const { title, components, nextComponents = components } = page;
		// Only the exact header value "true" asks for the next version.
		const isStaged = call.headers.staged === "true";
		return translate(
			{ title, components: isStaged ? nextComponents : components },
			{ country, language: isLanguage(lang) ? lang : "en" },
		);
	});
}

function folder(name: string): string {
	return fileURLToPath(new URL(`../content/${name}`, import.meta.url));
}
