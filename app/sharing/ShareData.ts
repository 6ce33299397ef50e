/** What the customer shares of a page. Pages can add fields of their own. */
export interface ShareData {
	message: string;
	subject: string;
	/** Addresses of pictures. */
	files: string[] | null;
	/** The page on the web site. */
	url?: string;
	/** The title above the apps to choose from. */
	chooserTitle: string;
	appPackageName?: string;
}

export function fillShareData(data?: Partial<ShareData> | null): ShareData {
	return { message: "", subject: "", files: [], chooserTitle: "", ...data };
}

const PNG = "data:image/png;base64";

/** Makes the address of a picture from its base64 text. Anything else gives an empty address. */
export function toImageAddress(image: unknown): string {
	if (typeof image !== "string") return "";
	return image.includes(PNG) ? image : `${PNG},${image}`;
}
