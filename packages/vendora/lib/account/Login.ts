import { Model } from "modelbase";
import { l } from "../core/country/localizations";
import { isMissing, listFaults } from "../core/records/faults";
import type { Credentials } from "../core/signIn/HybrisAuth";

/** What a customer signs in with. It is never sent as a record, nor kept. */
export default class Login extends Model<Credentials> {
	override validate({ username, password }: Credentials) {
		return listFaults(
			isMissing(username) && ["username", l("LOGIN->EMAIL_INVALID")],
			!password && ["password", l("LOGIN->PASSWORD_VALID")],
		);
	}
}
