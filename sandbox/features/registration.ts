/*
 * Handles the request that registers a customer. The form is checked first, then the customer is
 * matched with the holder of a store card, and from both comes the record that is stored with
 * consents and card. The record is made before the order is claimed, because the claim needs its
 * email address in the stored form.
 */
import { randomInt, randomUUID } from "node:crypto";
import type { Texts } from "../catalogue/languages";
import { consentsTo } from "../customers/brands";
import type { CustomerRecord } from "../customers/Customer";
import { emailFault } from "../customers/emails";
import { newLoyaltyCard } from "../customers/loyaltyCards";
import { isStrong, WEAK_PASSWORD } from "../customers/passwords";
import { checkForm, MISSING } from "../customers/refuse";
import { dateFault, writeTime } from "../customers/times";
import { BASE } from "../gateway/paths";
import type { Call } from "../http/call";
import type { Sandbox } from "../sandbox";

const TAKEN: Texts = {
	en: "There is already an account with this email address. Sign in, or ask for a new password",
	it: "Esiste già un account con questo indirizzo email. Accedi o richiedi una nuova password",
	es: "Ya existe una cuenta con este correo electrónico. Inicia sesión o pide una contraseña nueva",
};

const PRIVACY: Texts = {
	en: "To register, accept the privacy policy",
	it: "Per registrarti, accetta l'informativa sulla privacy",
	es: "Para registrarte, acepta la política de privacidad",
};

/**
 * Creates accounts. New customers keep the loyalty card that they got in a store, or get a new
 * one if they ask for it. An order that they placed as a guest moves to their account.
 */
export default function registration(sandbox: Sandbox): void {
	const { customers, gateway, orders } = sandbox;
	gateway.on(`POST ${BASE}/users`, (call) => {
		const { body } = call;
		// Each entry is falsy when the field is in order, and otherwise holds the text of its
		// fault. The search for an existing account only runs when the address itself has no
		// fault.
		checkForm(call, {
			firstName: !body.firstName && MISSING,
			lastName: !body.lastName && MISSING,
			email: emailFault(body.email) ?? (customers.find(body.email) && TAKEN),
			mobilePhone: !body.mobilePhone && MISSING,
			birthDate: dateFault(body.birthDate),
			password: !isStrong(body.password) && WEAK_PASSWORD,
			privacy: !body.privacy && PRIVACY,
		});

		const holder = customers.findCardHolder(body);
		// Card holders keep their number. Without a holder this passes `undefined`, so the default
		// of the parameter draws a new one.
		const record = recordFrom(body, holder?.PKConsumer);
		orders.claim(String(body.previousOrder), record.email);
		customers.add({
			password: String(body.password),
			record,
			addresses: [],
			consents: consentsTo({
				QZ: {
					...answer("profiled", body.newsletterProfiling),
					...answer("newsletter", body.newsletter),
				},
			}),
			loyaltyCard:
				holder?.card ?? (body.newFidelityCard ? newLoyaltyCard() : undefined),
			creditCards: [],
			isFastCheckout: null,
		});
	});
}

/**
 * A new `PKConsumer` has eight digits, from 30000000 to 39999999, as the upper limit is excluded.
 */
function recordFrom(
	{
		firstName,
		lastName,
		email,
		mobilePhone,
		birthDate,
		newsletter,
	}: Call["body"],
	PKConsumer = String(randomInt(30_000_000, 40_000_000)),
): CustomerRecord {
	return {
		PKConsumer,
		customerId: randomUUID(),
		email: String(email).trim().toLowerCase(),
		firstName: String(firstName),
		lastName: String(lastName),
		mobilePhone,
		...(birthDate ? { birthDate: writeTime(String(birthDate)) } : {}),
		interests: [],
		favouriteStoreCodeList: [],
		newsletter: newsletter === true,
		newsletterComfort: false,
		roles: ["customergroup"],
	};
}

/** Leaves the field out when the customer hasn't answered the question. */
function answer(name: string, value: unknown): object {
	// `false` is an answer too and is kept: `answer("newsletter", false)` gives `{ newsletter:
	// false }`, while `undefined` gives `{}`.
	return typeof value === "boolean" ? { [name]: value } : {};
}
