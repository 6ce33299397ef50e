/*
 * Tests the photo field in a browser: its buttons, the focus, and how pictures from the camera or
 * the options are read. `open` puts a view into the page and into the shared `view`, which
 * `afterEach` destroys, so each test must call `open` once.
 */
import "paneworks/styles.css";
import { afterEach, expect, test, vi } from "vitest";
import { page } from "vitest/browser";
import { nextTap } from "../../../../../../tests/support/nextTap";
import { useApp } from "../../../../../../tests/support/useApp";
import PhotoUploaderView, {
	type PhotoUploaderOptions,
} from "./PhotoUploaderView";

const PICTURE = btoa("a picture");

let view: PhotoUploaderView;

useApp({ shop: "none" });

afterEach(() => {
	view.destroy();
	delete window.plugins;
});

const add = page.getByRole("button", { name: "Add a photo" });
const remove = page.getByRole("button", { name: "Remove" });
const photos = page.getByRole("img");

function open(options: PhotoUploaderOptions): void {
	view = new PhotoUploaderView({ removeButtonLabel: "Remove", ...options });
	document.body.append(view.el);
	view.render();
}

test("photos can be added up to the limit, and removed beginning with the last one", async () => {
	open({ limit: 2, invalid: true, field: "photos", fieldId: "photos" });
	// Marks the field as faulty by hand. The first photo takes the mark away, because `invalid` is
	// set.
	view.el.classList.add("ui-form-invalid");
	await expect.element(remove).not.toBeInTheDocument();
	const take = vi.spyOn(view, "takePhoto").mockResolvedValue(PICTURE);
	await add.click();
	await expect.element(photos).toBeVisible();
	expect(view.el.className).not.toContain("ui-form-invalid");

	// A rejected camera counts as no photo, so the list stays at 1.
	take.mockRejectedValueOnce(new Error("cancelled"));
	await nextTap();
	await add.click();
	expect(view.getPhotos()).toHaveLength(1);
	await nextTap();
	await add.click();
	// The button is only hidden, but a search by role passes over hidden elements.
	await expect.element(add).not.toBeInTheDocument();
	await expect.element(remove).toHaveFocus();
	await remove.click();
	await remove.click();
	await expect.element(photos).not.toBeInTheDocument();
	await expect.element(remove).not.toBeInTheDocument();
	await expect.element(add).toHaveFocus();
});

// Plain base64, a data address and a blob address must all end as the same base64 text.
test.each([
	PICTURE,
	`data:image/jpeg;base64,${PICTURE}`,
	URL.createObjectURL(new Blob(["a picture"])),
])("a camera that answers %s gives the picture itself", async (answer) => {
	window.plugins = { camera: { takePhoto: (_how, done) => done(answer) } };
	open({});
	expect(await view.takePhoto()).toBe(PICTURE);
});

test("photos that are given get different ids, and a text that isn't an image becomes an empty photo", () => {
	// All three are read at nearly the same moment. The index replaces the last digit of the time,
	// so a time ending in 57 gives ids ending in 50, 51 and 52.
	open({ limit: 3, photos: [PICTURE, PICTURE, "?"] });
	const taken = view.getPhotos();
	expect(taken.map(({ imageData }) => imageData)).toEqual([
		PICTURE,
		PICTURE,
		"",
	]);
	expect(new Set(taken.map(({ created }) => created)).size).toBe(3);
});

test("a browser gives a sample photo in place of the camera", async () => {
	open({});
	// A JPEG begins with these two bytes.
	expect(atob(await view.takePhoto()).slice(0, 2)).toBe("\xff\xd8");
});
