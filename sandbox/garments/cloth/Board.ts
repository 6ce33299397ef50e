/*
 * Draws a garment as SVG text. Drawings are appended to one list, so callers work from back to
 * front: whatever is drawn later covers what came before. Pieces can also leave their outline in a
 * silhouette, from which the final step takes the size and the shadow. Light, patterns and clip
 * paths write into one shared set of definitions, and the drawings refer to them by id. Call `fit`
 * last, because it reads what has been collected up to then.
 */
import { mix, multiply } from "./colors";
import { Definitions } from "./definitions";
import { type FabricName, fabricOf } from "./fabrics";
import { fitted, type Place } from "./fitting";
import { isSurface, Light } from "./Light";
import type { Lay } from "./lay";
import { round } from "./numbers";
import { type Point, pathOf } from "./outline";
import { Patterns } from "./Patterns";
import type { Print } from "./prints";
import { createRandom, type Random } from "./random";
import { type Tones, tonesOf, tonesOfPrint } from "./tones";
import { wordmark } from "./wordmark";

export interface Cloth {
	fabric: FabricName;
	/**
	 * A hash and six hexadecimal digits, because mixing reads the number as three bytes.
	 */
	color: string;
	print?: Print;
	/** Any text. The same seed always gives the same folds. */
	seed: string;
}

/** Draws one garment: its pieces of cloth lie on each other, from back to front. */
export class Board {
	readonly random: Random;
	readonly color: string;
	readonly tones: Tones;

	/** A path that belongs to the silhouette, although there is no cloth. */
	reach = "";
	/** For things that stand on the ground: its height, and half the width of the part that touches it. */
	ground?: { width: number; y: number };
	/** The angle of the whole garment, in degrees. */
	tilt = 0;

	#fabric;
	#definitions: Definitions;
	#light: Light;
	#patterns: Patterns;
	#drawings: string[] = [];
	#silhouette: string[] = [];

	constructor({ fabric, color, print, seed }: Cloth) {
		// The id, the light and the patterns draw from this one generator in this order, and a
		// changed order can change the look of a seed.
		this.random = createRandom(seed);
		this.color = color;
		this.#fabric = fabricOf(fabric);
		const { sheen } = this.#fabric;
		this.tones = (print ? tonesOfPrint : tonesOf)(color, sheen);

		const id = Math.floor(this.random(0, 1e9)).toString(36);
		this.#definitions = new Definitions(`g${id}`);
		this.#light = new Light(this.#definitions, this.random);
		this.#patterns = new Patterns(this.#definitions, this.random, print);
	}

	piece(outline: Point[], lay: Lay = {}): void {
		const path = pathOf(outline);
		// A dyed piece takes its tones from a plain colour, even when that is the garment's own,
		// because the tones of a printed garment are worked out by another function.
		const isDyed = lay.color !== undefined || lay.isPlain;
		const tones = isDyed ? this.#tonesOf(lay.color ?? this.color) : this.tones;
		if (!lay.isInside) this.#silhouette.push(path);
		// The shadow comes before the piece's own fill, which hides all of it but the part that
		// sticks out.
		if (lay.cast) this.#cast(path, lay.cast, lay.castShare);
		this.#fill(path, `fill="${tones.color}"`);

		const clip = this.#definitions.add(
			(id) => `<clipPath id="${id}"><path d="${path}"/></clipPath>`,
		);
		this.draw(`<g clip-path="${clip}">`);
		if (!isDyed && !lay.isBare)
			this.draw(this.#patterns.print(path, lay.turn ?? 0));
		this.draw(lay.under ?? "");
		if (!lay.isBare) this.#weave(path, tones, lay);
		if (lay.across)
			this.#fill(path, `fill="${this.#light.across(lay.across, tones)}"`);
		this.#fold(path, tones, lay);
		this.#darken(path, tones, lay);
		this.draw(`${lay.over ?? ""}</g>`);
		// Drawn after the clipped group is closed, since the clip would cut off the outer half of
		// this line.
		this.#fill(
			path,
			`fill="none" stroke="${tones.shade}" stroke-width=".7" opacity=".5"`,
		);
	}

	/** A seam: a dark line with a light edge. */
	seam(outline: Point[], strength = 0.7): void {
		const path = pathOf(outline, true);
		const { light, shade } = this.tones;
		this.draw(
			`<path d="${path}" fill="none" stroke="${shade}" stroke-width="1.1" opacity="${strength}"/><path d="${path}" transform="translate(.8 1)" fill="none" stroke="${light}" stroke-width=".8" opacity="${round(strength * 0.8)}"/>`,
		);
	}

	stitch(outline: Point[], thread = this.tones.light): void {
		this.draw(
			`<path d="${pathOf(outline, true)}" fill="none" stroke="${thread}" stroke-dasharray="3.2 1.8" opacity=".75"/>`,
		);
	}

	/**
	 * Drawn for a radius of 4.4 and then scaled, lines included: a radius of 6.6 gives a scale of
	 * 1.5. The shadow takes the garment's shade, not the button's, because it lies on the cloth.
	 */
	button(x: number, y: number, radius = 4.4, color = this.#buttonColor()) {
		const { light, shade } = this.#tonesOf(color);
		this.draw(
			`<g transform="translate(${round(x)} ${round(y)}) scale(${round(radius / 4.4, 2)})"><circle cx="1" cy="1.6" r="4.4" fill="${this.tones.shade}" opacity=".6" filter="${this.blur(1.2)}"/><circle r="4.4" fill="${color}"/><circle r="3.2" fill="none" stroke="${shade}" stroke-width=".8" opacity=".6"/><path d="M-3.5 -1.3A4.4 4.4 0 0 1 1.3 -3.7" fill="none" stroke="${light}" stroke-width=".9" opacity=".8"/><path d="M-1.1 0h.1M1.1 0h.1" stroke="${shade}" stroke-width="1.3" stroke-linecap="round"/></g>`,
		);
	}

	/** The brand's label, sewn in below the neck or the waist. */
	label(y: number): void {
		this.draw(
			`<g transform="translate(0 ${y + 4.5})"><path d="M-16 -5h32v10h-32z" fill="#f3efe8"/>${wordmark(25, "#1c1a19", 9)}</g>`,
		);
	}

	/** Adds a drawing of something that isn't cloth. */
	draw(drawing: string): void {
		this.#drawings.push(drawing);
	}

	blur(size: number): string {
		return this.#light.blur(size);
	}

	/** Returns the garment with its shadow, in the right size for its place in the picture. */
	fit(place: Place = {}): { definitions: string; drawing: string } {
		const drawing = fitted(place, {
			drawing: this.#drawings.join(""),
			silhouette: this.#silhouette.join(""),
			reach: this.reach,
			ground: this.ground,
			tilt: this.tilt,
			// The shadow calls this without its object, so it has to be an arrow function that
			// keeps `this`.
			blur: (size) => this.blur(size),
		});
		// The definitions are turned into text after `fitted`, which still adds the blur of the
		// shadow to them.
		return { definitions: String(this.#definitions), drawing };
	}

	#tonesOf(color: string): Tones {
		return tonesOf(color, this.#fabric.sheen);
	}

	#buttonColor(): string {
		const isPale = this.tones.lightness > 0.75;
		return isPale ? "#e9e2d4" : mix(this.color, "#1a1414", 0.35);
	}

	#fill(path: string, paint: string): void {
		this.draw(`<path d="${path}" ${paint}/>`);
	}

	#cast(path: string, distance: number, share = 0.55): void {
		// Shadows fall downwards on either side: a distance of -10 moves this one 10 to the left
		// and 9 down.
		const down = round(Math.abs(distance) * 0.9);
		this.#fill(
			path,
			`transform="translate(${distance} ${down})" fill="${this.tones.shade}" opacity="${share}" filter="${this.blur(6)}"`,
		);
	}

	#weave(path: string, tones: Tones, { weave, turn = 0 }: Lay): void {
		// The piece's own weave wins over that of the fabric. Silk, for example, has none and
		// stays smooth.
		const name = weave ?? this.#fabric.weave;
		if (!name) return;
		const paint = isSurface(name)
			? `filter="${this.#light.relief(name, tones)}"`
			: `fill="${this.#patterns.weave(name, tones, turn)}"`;
		this.#fill(path, paint);
	}

	#fold(path: string, tones: Tones, lay: Lay): void {
		const { rumple = 1, form = [], folds = [], creases = [] } = lay;
		// Rounded to one digit: wool's 0.25 becomes 0.3 for a piece that sets no rumple.
		const restlessness = round(rumple * this.#fabric.rumple);
		if (rumple > 0)
			this.#fill(
				path,
				`opacity="${restlessness}" filter="${this.#light.relief("rumple", tones)}"`,
			);
		const relief = (name: "form" | "fold" | "crease", ridges: string[]) => {
			if (ridges.length === 0) return;
			const opacity = name === "form" ? ' opacity=".5"' : "";
			// The unpainted path widens the group's box to the whole piece. The region of the
			// filter is measured by that box, so ridges alone could get a region too small for
			// their light.
			this.draw(
				`<g filter="${this.#light.relief(name, tones)}"${opacity}><path d="${path}" fill="none"/>${ridges.join("")}</g>`,
			);
		};
		relief("form", form);
		relief("fold", folds);
		relief("crease", creases);
	}

	#darken(path: string, { shade }: Tones, { rim, dark }: Lay): void {
		// The line is centred on the outline and the clip hides its outer half, so the default
		// width of 12 leaves 6 units inside, softened by the blur. A rim of 10 is blurred by 6.
		const blur = this.blur(rim ? round(rim * 0.6) : 8);
		this.#fill(
			path,
			`fill="none" stroke="${shade}" stroke-width="${rim ?? 12}" opacity=".4" filter="${blur}"`,
		);
		if (dark)
			this.#fill(
				path,
				`fill="${multiply(shade, "#a09090")}" opacity="${round(dark, 2)}"`,
			);
	}
}
