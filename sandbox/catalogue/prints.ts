/*
 * Chooses the inks of a print by the cloth below it. Membership in one list of dark colours picks
 * one of two tables, and the type of print picks the entry.
 */
import type { Print, PrintName } from "../garments/cloth/prints";
import type { ColorName } from "./colors";

/**
 * A colour that is missing here counts as pale: flowers on "navy" get a leaf colour from onDark,
 * those on "sand" get none.
 */
const dark: ColorName[] = [
	"black",
	"chocolate",
	"navy",
	"pine",
	"teal",
	"burgundy",
	"grey",
	"olive",
	"terracotta",
];

/** A print in colours that go with the colour of the cloth. */
export function printOn(ground: ColorName, type: PrintName): Print {
	return { type, ...(dark.includes(ground) ? onDark : onPale)[type] };
}

type Inks = Record<PrintName, Omit<Print, "type">>;

const onPale: Inks = {
	dots: { ink: "#242326" },
	flowers: { ink: ["#a94438", "#2d3a52", "#b58a5c"] },
	foulard: { ink: "#8a2f35", eye: "#2a3a52" },
	gingham: { ink: "#f6f5f2" },
	glen: { ink: "#5c554c" },
	houndstooth: { ink: "#2a2829" },
	pinstripe: { ink: "#5b7fa6" },
	stripe: { ink: "#2a3550" },
	tartan: { ink: "#2d2a33" },
	window: { ink: "#8a7a66" },
};

const onDark: Inks = {
	dots: { ink: "#efe7d8" },
	flowers: { ink: ["#e8d9c5", "#d98a6a", "#f0c9a8"], leaf: "#7f9077" },
	foulard: { ink: "#e2c08d", eye: "#f1e6d2" },
	gingham: { ink: "#efe7d8" },
	glen: { ink: "#d9d3c6" },
	houndstooth: { ink: "#d9d3c6" },
	pinstripe: { ink: "#d9d3c6" },
	stripe: { ink: "#efe7d8" },
	tartan: { ink: "#1d1b21" },
	window: { ink: "#e8e2d6" },
};
