/** What a page offers to share; it may have more fields of its own. */
export interface ShareData {
	message: string;
	subject: string;
	/** Addresses of pictures. */
	files: string[] | null;
	/** The page on the web site. */
	url?: string;
	/** Above the apps to choose from. */
	chooserTitle: string;
	appPackageName?: string;
}

export function fillShareData(data?: Partial<ShareData> | null): ShareData {
	return { message: "", subject: "", files: [], chooserTitle: "", ...data };
}

const PNG = "data:image/png;base64";

/** The address of a picture that came as a text; empty for anything else. */
export function toImageAddress(image: unknown): string {
	if (typeof image !== "string") return "";
	return image.includes(PNG) ? image : `${PNG},${image}`;
}
