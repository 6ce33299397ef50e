/** The shorter side of a tablet, in CSS pixels. `gadgetinfo` tells phones from tablets by it, too. */
const SHORT_SIDE_PX = 500;

/**
 * The screens that style sheets can name, as in `@media (--tablet)`. They go by the size of the
 * device, because a keyboard makes the window lower. A turned iPhone still gives its size upright.
 */
const SCREENS = {
	"(--tablet)": `(min-width: 700px) and (min-device-width: ${SHORT_SIDE_PX}px) and (min-device-height: ${SHORT_SIDE_PX}px)`,
	"(--turned-phone)": ["width", "height"]
		.map(
			(side) =>
				`(min-width: ${SHORT_SIDE_PX}px) and (max-device-${side}: ${SHORT_SIDE_PX - 1}px)`,
		)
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
