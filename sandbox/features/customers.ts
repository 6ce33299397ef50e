import type { CustomerRecord } from "../customers/Customer";
import { ownRecordsOf } from "../customers/ownRecords";
import { checkForm, MISSING } from "../customers/refuse";
import { writeTime } from "../customers/times";
import type { Sandbox } from "../sandbox";

/** What customers may change by themselves. */
const CHANGEABLE =
	"firstName lastName mobilePhone phoneNumber birthDate occupation interests favouriteStoreCodeList newsletter newsletterComfort usePaypalToken line1 line2 town province postalCode country".split(
		" ",
	);

const NO_DATE = {
	en: "This isn't a date",
	it: "Non è una data",
	es: "No es una fecha",
};

/** The records of the customers. */
export default function customers(sandbox: Sandbox): void {
	const own = ownRecordsOf(sandbox);

	own("GET", ({ record }) => ({ user: record }));

	own("PATCH", ({ record }, call) => {
		const { body } = call;
		checkForm(call, {
			firstName: body.firstName === "" && MISSING,
			lastName: body.lastName === "" && MISSING,
			mobilePhone: body.mobilePhone === "" && MISSING,
			birthDate: !isDate(body.birthDate) && NO_DATE,
		});
		const changes = Object.entries(body).filter(([name]) =>
			CHANGEABLE.includes(name),
		);
		Object.assign(record, settle(Object.fromEntries(changes)));
		return { user: record };
	});
}

function isDate(day: unknown): boolean {
	return !day || !Number.isNaN(Date.parse(String(day)));
}

function settle(changes: Partial<CustomerRecord>): Partial<CustomerRecord> {
	const { birthDate, favouriteStoreCodeList: stores } = changes;
	if (typeof birthDate === "string")
		changes.birthDate = birthDate && writeTime(birthDate);
	if (Array.isArray(stores))
		changes.favouriteStoreCodeList = stores.map(
			(store: string | { code: string }) =>
				typeof store === "string" ? store : store.code,
		);
	return changes;
}
