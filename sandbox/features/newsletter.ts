/*
 * Checks the email address of a subscription, notes the choices on the customer's record if there
 * is one, and answers with thanks in the caller's language.
 */
import { emailFault } from "../customers/emails";
import { ownerOf } from "../customers/ownRecords";
import { checkForm, inLanguageOf } from "../customers/refuse";
import { USER } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

const THANKS = {
	en: "Thank you: our next letter is yours, too",
	it: "Grazie: la prossima newsletter arriverà anche a te",
	es: "Gracias: el próximo boletín también será para ti",
};

/** Subscriptions to the newsletter: by customers in their account, and by guests in a banner. */
export default function newsletter(sandbox: Sandbox): void {
	sandbox.gateway.on(`POST ${USER}/newsletter`, (call, { user }) => {
		const { email, newsletter, newsletterComfort } = call.body;
		checkForm(call, { email: emailFault(email) });
		const record = ownerOf(sandbox, call, user)?.record;
		// Without a record nothing is stored, but the thanks are the same. A choice that the body
		// leaves out keeps its old value, while `false` is stored, because `??` only replaces null
		// and undefined.
		if (record)
			Object.assign(record, {
				newsletter: newsletter ?? record.newsletter,
				newsletterComfort: newsletterComfort ?? record.newsletterComfort,
			});
		return { message: inLanguageOf(call, THANKS) };
	});
}
