import type { EventTable } from "modelbase";
import { BaseView, type BaseViewOptions } from "paneworks";
import { takePhoto } from "platform/camera";
import { l } from "../../country/localizations";
import { newDiv, newElement } from "../../helpers/dom";
import "./PhotoUploaderView.css";

export interface Photo {
	/** When it was taken, in milliseconds. Serves as its id. */
	created: number;
	/** A JPEG in base64. */
	imageData: string;
}

export interface PhotoUploaderOptions extends BaseViewOptions {
	/** Records, or images in base64. The view changes this list itself. */
	photos?: (Partial<Photo> | string)[];
	limit?: number;
	photoItemClass?: string;
	photoItemLabel?: string;
	addButtonClass?: string;
	addButtonLabel?: string;
	removeButtonClass?: string;
	removeButtonLabel?: string;
	/** The name and the id of the field in its form. */
	field?: string;
	fieldId?: string;
	/** Whether the form can mark the field as faulty. */
	invalid?: boolean;
}

/** A form field for photos. The last one can be removed. */
export default class PhotoUploaderView extends BaseView<PhotoUploaderOptions> {
	readonly #photos = readPhotos(this.options.photos ?? []);
	readonly #container = newDiv({ className: "photo-container" });
	readonly #items = new Map<number, HTMLElement>();
	readonly #add = createButton(
		`add-photo-button ${this.options.addButtonClass ?? ""}`,
		this.options.addButtonLabel,
		l("PHOTO_UPLOADER->ADD"),
	);
	readonly #remove = createButton(
		`remove-photo-button ${this.options.removeButtonClass ?? ""}`,
		this.options.removeButtonLabel,
		l("PHOTO_UPLOADER->REMOVE"),
	);
	readonly #message = newDiv({ className: "ui-input-invalid" });
	/** Whether the camera is open. */
	#isTaking = false;

	constructor(options?: PhotoUploaderOptions) {
		super(options);
		this.debounce("onAddClick");
	}

	override defaults(): PhotoUploaderOptions {
		return { ...super.defaults(), photos: [], limit: 1, invalid: false };
	}

	override addClass(): string {
		return "photo-uploader-view";
	}

	override events(): EventTable {
		return {
			"click .add-photo-button": "onAddClick",
			"click .remove-photo-button": "onRemoveClick",
		};
	}

	/** In the order in which they were taken. */
	getPhotos(): Photo[] {
		return this.#photos;
	}

	isLimitReached(): boolean {
		return this.#photos.length >= (this.options.limit ?? 1);
	}

	isEmpty(): boolean {
		return this.#photos.length === 0;
	}

	takePhoto(): Promise<string> {
		return takePhoto();
	}

	override onRender(rendered: boolean): void {
		if (!rendered) this.#build();
		this.#show();
	}

	/** Ignores the failure when the customer closes the camera without a photo. */
	async onAddClick(event: Event): Promise<void> {
		event.preventDefault();
		if (this.#isTaking || this.isLimitReached()) return;
		this.#isTaking = true;
		const imageData = await this.takePhoto().catch(() => "");
		this.#isTaking = false;
		if (!imageData || this.isDestroyed()) return;
		this.#photos.push({ created: Date.now(), imageData });
		this.#show();
		// The button with the focus has been hidden.
		if (this.isLimitReached()) this.#remove.focus();
	}

	onRemoveClick(event: Event): void {
		event.preventDefault();
		this.#photos.pop();
		this.#show();
		// The button with the focus has been hidden.
		if (this.isEmpty()) this.#add.focus();
	}

	#build(): void {
		const { field = "", fieldId = "", invalid } = this.options;
		this.el.append(this.#container, this.#add, this.#remove);
		if (!invalid) return;
		this.el.id = fieldId;
		this.el.dataset.field = field;
		this.#message.dataset.invalidField = field;
		this.el.append(this.#message);
	}

	#show(): void {
		this.#add.hidden = this.isLimitReached();
		this.#remove.hidden = this.isEmpty();
		if (this.options.invalid && !this.isEmpty()) {
			this.el.classList.remove("ui-form-invalid");
			this.#message.textContent = "";
		}
		const shown = new Set(this.#photos.map(({ created }) => created));
		for (const [created, item] of this.#items) {
			if (shown.has(created)) continue;
			item.remove();
			this.#items.delete(created);
		}
		for (const photo of this.#photos)
			if (!this.#items.has(photo.created)) this.#addItem(photo);
	}

	#addItem({ created, imageData }: Photo): void {
		const { photoItemClass = "", photoItemLabel = "" } = this.options;
		const className = `photo-item ${photoItemClass}`;
		const item = newDiv({ className }, this.#container);
		item.dataset.created = String(created);
		item.textContent = photoItemLabel;
		const alt = l("PHOTO_UPLOADER->PHOTO", { number: this.#items.size + 1 });
		const src = `data:image/jpeg;base64,${imageData}`;
		newElement("img", { src, alt }, item);
		this.#items.set(created, item);
	}
}

/** A button without a label shows an icon, and gets a name for screen readers. */
function createButton(
	className: string,
	label: string | undefined,
	name: string,
): HTMLButtonElement {
	const button = newElement("button", { type: "button", className });
	if (label) button.textContent = label;
	else button.ariaLabel = name;
	return button;
}

/** Turns all photos in the list into records. A text that is no image gives an empty one. */
function readPhotos(photos: (Partial<Photo> | string)[]): Photo[] {
	const now = String(Date.now()).slice(0, -1);
	for (const [index, photo] of photos.entries()) {
		const created = Number(`${now}${index}`);
		photos[index] =
			typeof photo === "string"
				? { created, imageData: isBase64(photo) ? photo : "" }
				: { created, imageData: "", ...photo };
	}
	return photos as Photo[];
}

function isBase64(text: string): boolean {
	try {
		return btoa(atob(text)) === text;
	} catch {
		return false;
	}
}
