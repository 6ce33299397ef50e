/** In CSS pixels. `gadgetinfo` tells phones from tablets by the same width. */
const TABLET_WIDTH_PX = 500;
/** An unfolded phone that is held sideways is as wide as a tablet, but lower. */
const TABLET_HEIGHT_PX = 600;

/**
 * The screens that style sheets can name, as in `@media (--tablet)`. They go by the size of the
 * device, because a keyboard makes the window lower. A turned iPhone still gives its size upright.
 */
const SCREENS = {
	"(--tablet)": `(min-width: 700px) and (min-device-width: ${TABLET_WIDTH_PX}px) and (min-device-height: ${TABLET_HEIGHT_PX}px)`,
	"(--turned-phone)": [
		`(max-device-width: ${TABLET_WIDTH_PX - 1}px)`,
		`(max-device-height: ${TABLET_HEIGHT_PX - 1}px)`,
	]
		.map((size) => `(min-width: ${TABLET_WIDTH_PX}px) and ${size}`)
		.join(", "),
};

/** Writes out the names of screens when the style sheets are built. */
export const screens = {
	postcssPlugin: "screens",
	AtRule: {
		media(rule: { params: string }): void {
			for (const [name, query] of Object.entries(SCREENS)) {
				if (rule.params.includes(name))
					rule.params = rule.params.replace(name, query);
			}
		},
	},
};
