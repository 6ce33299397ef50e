import { Model } from "modelbase";
import { l } from "../core/country/localizations";
import { isMissing, listFaults } from "../core/records/faults";
import type { Credentials } from "../core/signIn/HybrisAuth";

/** The user name and password of a sign-in form. It is never saved. */
export default class Login extends Model<Credentials> {
	override validate({ username, password }: Credentials) {
		return listFaults(
			isMissing(username) && ["username", l("LOGIN->EMAIL_INVALID")],
			!password && ["password", l("LOGIN->PASSWORD_VALID")],
		);
	}
}
