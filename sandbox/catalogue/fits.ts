import type { Fit } from "./Article";
import type { Texts } from "./languages";

/** Advice on the right size. */
export const fits: Record<Fit, Texts> = {
	fitted: {
		en: "Close fit. Between two sizes, take the larger one.",
		it: "Vestibilità aderente. Tra due taglie, scegli la più grande.",
		es: "Corte ajustado. Entre dos tallas, elige la mayor.",
	},
	straight: {
		en: "Regular fit. Take your usual size.",
		it: "Vestibilità regolare. Scegli la tua taglia abituale.",
		es: "Corte regular. Elige tu talla habitual.",
	},
	soft_loose: {
		en: "Loose fit. Between two sizes, take the smaller one.",
		it: "Vestibilità ampia. Tra due taglie, scegli la più piccola.",
		es: "Corte holgado. Entre dos tallas, elige la menor.",
	},
};
