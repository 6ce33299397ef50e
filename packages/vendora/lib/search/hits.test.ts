/*
 * Checks that listed images without a separator are dropped, and that null or absent lists give
 * empty images and swatches.
 */
import { expect, test } from "vitest";
import { type Hit, toListProduct } from "./hits";

const image = { format: "zoom", imageType: "PRIMARY", url: "x.jpg" };

test.each<[Partial<Hit>, object[]]>([
	[{ image_listing: ["1|zoom|x.jpg", "y.jpg"] }, [image]],
	[{ image_listing: null, variantSwatches: null }, []],
	[{}, []],
])("the hit %o has the images %o", (hit, images) => {
	expect(toListProduct(hit)).toMatchObject({ images, variantsSwatches: [] });
});
