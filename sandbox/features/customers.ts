/*
 * Lets customers read and change their own record. A change is checked, cut down to the fields
 * that customers may change, put into the form that the record keeps and merged into it in place.
 * Both routes answer with the whole record.
 */
import type { CustomerRecord } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { checkForm, MISSING } from "../customers/refuse";
import { dateFault, writeTime } from "../customers/times";
import type { Sandbox } from "../sandbox";

/** The fields of their record that customers may change. */
const CHANGEABLE =
	"firstName lastName mobilePhone phoneNumber birthDate occupation interests favouriteStoreCodeList newsletter newsletterComfort usePaypalToken line1 line2 town province postalCode country".split(
		" ",
	);

/** The records of the customers. */
export default function customers(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	own("GET", ({ record }) => ({ user: record }));

	own("PATCH", ({ record }, call) => {
		const { body } = call;
		// For the names and the mobile number only an empty text is refused. A field that was left
		// out is undefined and keeps its value in the record.
		checkForm(call, {
			firstName: body.firstName === "" && MISSING,
			lastName: body.lastName === "" && MISSING,
			mobilePhone: body.mobilePhone === "" && MISSING,
			birthDate: dateFault(body.birthDate),
		});
		const changes = Object.entries(body).filter(([name]) =>
			CHANGEABLE.includes(name),
		);
		Object.assign(record, toRecord(Object.fromEntries(changes)));
		return { user: record };
	});
}

/**
 * Changes the object it is given. That is a fresh one from Object.fromEntries, so the body of the
 * call stays as it was.
 */
function toRecord(changes: Partial<CustomerRecord>): Partial<CustomerRecord> {
	const { birthDate, favouriteStoreCodeList: stores } = changes;
	// An empty date skips writeTime and stays empty.
	if (typeof birthDate === "string")
		changes.birthDate = birthDate && writeTime(birthDate);
	if (Array.isArray(stores))
		changes.favouriteStoreCodeList = stores.map(
			(store: string | { code: string }) =>
				typeof store === "string" ? store : store.code,
		);
	return changes;
}
