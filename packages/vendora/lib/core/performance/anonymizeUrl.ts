import { decodePath, encodeSegment } from "../requests/path";

const MASK = "xxx";
const SECRET_KEYS = ["access_token", "id_token", "pk_consumer"];
const PLACEHOLDER_EMAIL = "customer@mail.example";

const LOCAL_PART =
	/(?:[^\s@"<>()[\]\\.,;:]+(?:\.[^\s@"<>()[\]\\.,;:]+)*|"[^"]+")/;
const DOMAIN = /(?:\[\d{1,3}(?:\.\d{1,3}){3}\]|(?:[a-z\d-]+\.)+[a-z]{2,})/;
const EMAIL = new RegExp(`^${LOCAL_PART.source}@${DOMAIN.source}$`, "i");

/** Masks the secrets in an address's query and the e-mail addresses in its path. */
export function maskAddress(url: URL): void {
	for (const key of SECRET_KEYS) {
		if (url.searchParams.has(key)) url.searchParams.set(key, MASK);
	}
	editPath(url, (segments) =>
		segments.map((segment) =>
			EMAIL.test(segment) ? PLACEHOLDER_EMAIL : segment,
		),
	);
}

/** Changes the decoded segments of an address's path in place. */
export function editPath(
	url: URL,
	edit: (segments: string[]) => string[],
): void {
	const segments = url.pathname.split("/").map(decodePath);
	const edited = edit([...segments]);
	if (edited.every((segment, index) => segment === segments[index])) return;
	url.pathname = edited.map(encodeSegment).join("/");
}
