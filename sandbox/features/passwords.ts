import { randomInt } from "node:crypto";
import { ownRecordsOf } from "../customers/ownRecords";
import { isPasswordOf, isStrong, WEAK_PASSWORD } from "../customers/passwords";
import { checkForm } from "../customers/refuse";
import { BASE } from "../gateway/paths";
import type { Sandbox } from "../sandbox";

const WRONG = {
	en: "This isn't your current password",
	it: "Non è la tua password attuale",
	es: "No es tu contraseña actual",
};

const DIFFERENT = {
	en: "The two new passwords differ",
	it: "Le due nuove password sono diverse",
	es: "Las dos contraseñas nuevas son distintas",
};

/** Changes passwords, and sends a temporary one to customers who forgot theirs. */
export default function passwords(sandbox: Sandbox): void {
	const { controls, customers, gateway } = sandbox;
	const mails: { to: string; password: string }[] = [];

	ownRecordsOf(sandbox)("PATCH /password", (customer, call) => {
		const { currentPassword, newPassword, checkNewPassword } = call.body;
		checkForm(call, {
			currentPassword: !isPasswordOf(customer, currentPassword) && WRONG,
			newPassword: !isStrong(newPassword) && WEAK_PASSWORD,
			checkNewPassword: checkNewPassword !== newPassword && DIFFERENT,
		});
		customer.password = String(newPassword);
		delete customer.temporaryPassword;
	});

	/* The answer is always the same, so that nobody can find out who has an account. */
	gateway.on(`POST ${BASE}/password/forgotten`, ({ body }) => {
		const customer = customers.find(body.email);
		if (customer && !customer.isClosed) {
			const password = `Nuova${randomInt(1000, 10000)}`;
			customer.temporaryPassword = password;
			mails.push({ to: customer.record.email, password });
		}
		return EMPTY_TEXT;
	});
	controls.on("GET /mails", () => mails);
}

/** An empty text as JSON: the app then shows a message of its own. */
const EMPTY_TEXT = '""';
