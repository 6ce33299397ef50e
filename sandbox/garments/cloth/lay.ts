import type { Weave } from "./fabrics";
import type { Across } from "./Light";

/** How one piece of cloth lies. */
export interface Lay {
	/** Another colour than the garment's; the piece then has no print. */
	color?: string;
	isPlain?: boolean;
	weave?: Weave;
	/** Shows neither print nor weave. */
	isBare?: boolean;
	/** Turns print and weave, in degrees. */
	turn?: number;

	across?: Across;
	/** Ridges, from large to fine. */
	form?: string[];
	folds?: string[];
	creases?: string[];
	/** How uneven the piece is, as a share of the fabric's own `rumple`. */
	rumple?: number;

	/** Width of the darkened edge. */
	rim?: number;
	/** How dark the shade over the whole piece is, from 0 to 1. */
	dark?: number;
	/** The length and the strength of the shadow on the pieces below. */
	cast?: number;
	castShare?: number;

	/** Adds nothing to the silhouette. */
	isInside?: boolean;
	/** Drawings below and above the light of the piece. */
	under?: string;
	over?: string;
}
