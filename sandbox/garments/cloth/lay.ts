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
	/** A share of the fabric's own restlessness. */
	rumple?: number;

	/** Width of the darkened edge. */
	rim?: number;
	/** How deep the whole piece lies in shade, from 0 to 1. */
	dark?: number;
	/** How far its shadow falls on what is below, and how strongly. */
	cast?: number;
	castShare?: number;

	/** Adds nothing to the silhouette. */
	isInside?: boolean;
	/** Drawings below and above its light. */
	under?: string;
	over?: string;
}
