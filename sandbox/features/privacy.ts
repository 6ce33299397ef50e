/*
 * Lets customers read and change their consents, one entry for each brand.
 */
import type { Consents } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import type { Sandbox } from "../sandbox";

/** The consents that customers give to the brands of the group. */
export default function privacy(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	own("GET /privacy", ({ consents }) => ({ currentProfiling: consents }));

	own("PATCH /privacy", (customer, { body }) => {
		const answers = body.currentProfiling as Consents[] | undefined;
		// Fields that were sent replace the stored ones. Brands without an answer stay as they
		// are, and an unknown brand adds nothing.
		customer.consents = customer.consents.map((consents) => ({
			...consents,
			...answers?.find(({ brandName }) => brandName === consents.brandName),
		}));
	});
}
