import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import type Address from "../addresses/Address";
import { removeAddress } from "../addresses/removeAddress";
import { createStep } from "../core/helpers/createStep";
import Performance from "../core/performance/Performance";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
import { sendCovered } from "../core/requests/sendCovered";
import {
	openSignIn,
	type SignInCallback,
	type SignInOptions,
} from "../core/signIn/user";
import {
	type AddressPageOptions,
	openAddress,
	openNewAddress,
} from "./editAddresses";
import type Interests from "./Interests";
import type Occupations from "./Occupations";
import { pageOptions } from "./pageOptions";
import type User from "./User";
import type { EditProfilePageOptions } from "./views/EditProfilePage";

declare module "ambientbox" {
	interface Collections {
		/** What customers can say of themselves in their profile. */
		interests?: Interests;
		occupations?: Occupations;
	}
}

type UserCallback = (error: unknown, user?: User) => void;

/** What the roles of customers name those who write the content pages. */
const EDITOR = "appb2cqagroup";

/** Loads the customer, lets her sign in, and opens the pages of her account. */
export default class UsersController {
	/** The page stands when the next step runs: others may lie above it. */
	static openProfileMiddleware = createStep<EditProfilePageOptions>(
		({ tabs }, options, next) =>
			UsersController.openProfilePage(tabs.getActiveState(), options, () =>
				next(),
			),
	);

	static openLoginModalMiddleware = createStep<SignInOptions>(
		(_context, options, next) => {
			UsersController.openLoginModal(options);
			next();
		},
	);

	static openPasswordForgottenModalMiddleware = createStep<SignInOptions>(
		(_context, options, next) => {
			UsersController.openPasswordForgottenModal(options);
			next();
		},
	);

	static openRegisterModalMiddleware = createStep<SignInOptions>(
		(_context, options, next) => {
			UsersController.openRegisterModal(options);
			next();
		},
	);

	static fetchInterests = createLoader("interests", (collections, options) => {
		collections.interests ??= create("Interests", [], options);
		return collections.interests;
	});

	static fetchOccupations = createLoader(
		"occupations",
		(collections, options) => {
			collections.occupations ??= create("Occupations", [], options);
			return collections.occupations;
		},
	);

	static fetchInterestsMiddleware = createLoaderStep(
		UsersController.fetchInterests,
	);
	static fetchOccupationsMiddleware = createLoaderStep(
		UsersController.fetchOccupations,
	);

	/**
	 * For whatever needs the record: over a bad line a customer can be signed in without
	 * it. She hears why it couldn't be read.
	 */
	static fetchUserMiddleware: Middleware = (context, next) => {
		const { auth, loadingScreen, pubsub } = context;
		if (context.user || !auth.isLoggedIn()) {
			next();
			return;
		}
		const end = Performance.debugMeasure("fetch user");
		loadingScreen?.show();
		auth.fetchUser((error) => {
			end();
			loadingScreen?.hide();
			if (error) pubsub.trigger("error", error);
			next();
		});
	};

	/** Reads the record of the customer once more, or for the first time. */
	static fetchUser(context: Context, email: string, done: UserCallback): void {
		const user = context.user ?? create("User", { email });
		user.fetch({
			network: "user:load",
			success: () => done(null, user),
			error: (_user, failure) => done(failure, user),
		});
	}

	static openProfilePage(
		state: State | null | undefined,
		options: Partial<EditProfilePageOptions> = {},
		done: () => void = () => {},
	): void {
		UsersController.fetchUserMiddleware(context, () => {
			const { user } = context;
			if (user) {
				const copy = { originalModel: user, model: user.clone() };
				const page = create("EditProfilePage", { state, ...copy, ...options });
				state?.get("viewstack")?.pushView(page, { animated: true });
			}
			done();
		});
	}

	static openLoginModal(options: SignInOptions, done?: SignInCallback): void {
		openSignIn(options, done);
	}

	static openPasswordForgottenModal(
		options?: SignInOptions,
		done?: SignInCallback,
	): void {
		const subPage = "PasswordForgottenPage";
		UsersController.openLoginModal({ subPage, ...options }, done);
	}

	static openRegisterModal(
		options?: SignInOptions,
		done?: SignInCallback,
	): void {
		UsersController.openLoginModal({ subPage: "SignUpPage", ...options }, done);
	}

	/** On the tab in front, unless the options name a state. */
	static openAddressEditPage(
		options: AddressPageOptions & { model: Address },
		done?: () => void,
	): void {
		openAddress(options);
		done?.();
	}

	/** Calls back when the page is left: with the address, if she has saved one. */
	static openNewAddressPage(
		options: AddressPageOptions = {},
		done?: (error: null, address?: Address) => void,
	): void {
		openNewAddress(options, (address) => done?.(null, address));
	}

	/** Once she has confirmed it. */
	static deleteAddress(address: Address | undefined, done?: () => void): void {
		if (address) removeAddress(address);
		else setTimeout(() => done?.());
	}

	/** Editors see the content pages as they will be. */
	static isEditor(): boolean {
		const { auth, user } = context;
		return auth.isLoggedIn() && user?.get("roles")?.includes(EDITOR) === true;
	}

	static openNewsletterInfoPage(state: State | null | undefined): void {
		withUser((user) => {
			const both = { originalModel: user, model: user };
			const options = { state, ...both, ...pageOptions() };
			const page = create("NewsletterPage", options);
			state?.get("viewstack")?.pushView(page, { animated: true });
		});
	}

	/** Only what could be read can be changed: without an answer there is no page. */
	static openManagePrivacyPage(state: State | null | undefined): void {
		withUser((user) => {
			const { privacy: model } = user.clone();
			sendCovered(
				(handlers) => model.fetch({ network: "user:privacy", ...handlers }),
				() => {
					const both = { originalModel: user.privacy, model };
					const options = { state, ...both, ...pageOptions() };
					const page = create("UserPrivacyPage", options);
					state?.get("viewstack")?.pushView(page, { animated: true });
				},
			);
		});
	}
}

/** Goes on with the customer's record, which is read first if it is missing. */
function withUser(go: (user: User) => void): void {
	UsersController.fetchUserMiddleware(context, () => {
		if (context.user) go(context.user);
	});
}
