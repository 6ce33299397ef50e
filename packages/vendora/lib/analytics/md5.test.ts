/*
 * Checks md5 against known digests: an empty text, leading zeros, a two-byte letter, and texts
 * that fill several blocks.
 */
import { expect, test } from "vitest";
import { md5 } from "./md5";

test.each([
	["", "d41d8cd98f00b204e9800998ecf8427e"],
	["0012345", "567da3243065d366662924358d0d1011"],
	["Zoë", "fb44af73417cf03c023d098e7f07c114"],
	["y".repeat(56), "6c830a5d23df58dbe0171eb5639bf3e4"],
	["z".repeat(200), "7057a5f99bf5773b65e06e0539314d1c"],
])("the digest of %j is the standard one", (text, digest) => {
	expect(md5(text)).toBe(digest);
});
