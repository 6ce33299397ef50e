import { createHmac, randomBytes } from "node:crypto";

/** What a pass allows: to sign in, to use the live database, or to get new passes. */
type Use = "sign-in" | "access" | "renewal";

const secret = randomBytes(32);

/** Makes a pass: a token that proves who the customer is, in the form that the official client reads. */
export function issuePass(
	customer: string,
	use: Use,
	lifetimeS: number,
): string {
	const iat = Math.floor(Date.now() / 1000);
	const claims = { sub: customer, user_id: customer, use, iat };
	const content = [
		{ alg: "HS256", typ: "JWT" },
		{ ...claims, exp: iat + lifetimeS },
	]
		.map((part) => Buffer.from(JSON.stringify(part)).toString("base64url"))
		.join(".");
	return `${content}.${sign(content)}`;
}

/** The customer of a pass. Undefined if the pass is forged, has expired or has another use. */
export function readPass(pass: unknown, use: Use): string | undefined {
	const [header = "", claims = "", signature] = String(pass).split(".");
	if (signature !== sign(`${header}.${claims}`)) return undefined;
	const read = JSON.parse(Buffer.from(claims, "base64url").toString());
	const holds = read.use === use && read.exp * 1000 > Date.now();
	return holds ? read.sub : undefined;
}

function sign(content: string): string {
	return createHmac("sha256", secret).update(content).digest("base64url");
}
