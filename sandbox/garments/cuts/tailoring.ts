/** The options that jackets and coats have in common. */
export interface Tailored {
	collar?: "notch" | "shawl" | "none";
	isDoubleBreasted?: boolean;
	pocket?: "flap" | "patch" | "welt";
	isBelted?: boolean;
	/** Whether the lower ends of the fronts have corners. */
	isSquare?: boolean;
	/** Colours of a braid along the edges, of the lining and of the buttons. */
	trim?: string;
	lining?: string;
	buttons?: string;
}

interface Cut {
	hem: number;
	/** The height of the first button, where the lapels meet. */
	closing: number;
	/** Extra width on each side. */
	loose: number;
	isLong: boolean;
}

export interface Shape extends Tailored, Cut {
	collar: NonNullable<Tailored["collar"]>;
	/** How far one front reaches over the other. */
	overlap: number;
}

export function shapeOf(options: Tailored, cut: Cut): Shape {
	const { collar = "notch", isDoubleBreasted } = options;
	const overlap = isDoubleBreasted ? 42 : 12;
	return { ...options, ...cut, collar, overlap };
}
