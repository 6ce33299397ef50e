import findTypes from "credit-card-type";

type CardType = ReturnType<typeof findTypes>[number];

const NEW_TYPES: CardType[] = [
	{
		type: "visa-electron",
		niceType: "Visa Electron",
		patterns: [4026, 417500, 4508, 4844, 4913, 4917],
		lengths: [16],
		gaps: [4, 8, 12],
		code: { name: "CVV", size: 3 },
	},
	{
		type: "carte-blanche",
		niceType: "Carte Blanche",
		patterns: [300, 301, 302, 303, 304, 305],
		lengths: [14],
		gaps: [4, 8, 12],
		code: { name: "CVV", size: 3 },
	},
];

for (const type of NEW_TYPES) findTypes.addCard(type);

/** The types that the card gateway takes, with its codes. */
const GATEWAY_CODES: Record<string, string> = {
	visa: "001",
	mastercard: "002",
	"american-express": "003",
	discover: "004",
	"diners-club": "005",
	"carte-blanche": "006",
	jcb: "007",
	"visa-electron": "033",
	maestro: "042",
	hipercard: "050",
	elo: "054",
};

/** The type of a card, when the digits fit exactly one. */
export function findCardType(digits: string): CardType | undefined {
	const types = digits ? findTypes(digits) : [];
	return types.length === 1 ? types[0] : undefined;
}

/** The type that fits best while the number is being typed. */
export function guessCardType(digits: string): CardType | undefined {
	return findTypes(digits)
		.filter(({ matchStrength }) => matchStrength)
		.sort((a, b) => Number(b.matchStrength) - Number(a.matchStrength))[0];
}

/** Null for an unknown type, and for one that the gateway doesn't take. */
export function toGatewayCode(type: CardType | undefined): string | null {
	return GATEWAY_CODES[type?.type ?? ""] ?? null;
}
