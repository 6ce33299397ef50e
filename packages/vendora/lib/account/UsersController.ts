import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { State } from "paneworks";
import type { Middleware } from "routeworks";
import type Address from "../addresses/Address";
import { removeAddress } from "../addresses/removeAddress";
import { createStep } from "../core/helpers/createStep";
import Performance from "../core/performance/Performance";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
import { readList } from "../core/records/readList";
import { cover } from "../core/requests/covered";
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

/** The role of the customers who write the content pages. */
const EDITOR = "appb2cqagroup";

/** Loads the customer's record, opens the sign-in, and opens the pages of the account. */
export default class UsersController {
	/** The next step runs once the page is there, because it may push another page on top. */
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
	 * Reads the customer's record if it is missing: with a bad connection, a customer can be
	 * signed in without it. A failure is shown to the customer, and the next step runs anyway.
	 */
	static fetchUserMiddleware: Middleware = (context, next) => {
		const { auth, pubsub } = context;
		if (context.user || !auth.isLoggedIn()) {
			next();
			return;
		}
		const end = Performance.debugMeasure("fetch user");
		const uncover = cover();
		auth.fetchUser((error) => {
			end();
			uncover();
			if (error) pubsub.trigger("error", error);
			next();
		});
	};

	/** Reads the customer's record, for the first time or again. */
	static fetchUser(context: Context, email: string, done: UserCallback): void {
		const user = context.user ?? create("User", { email });
		user.fetch({
			network: "user:load",
			success: () => done(null, user),
			error: (_user, failure) => done(failure, user),
		});
	}

	static openProfilePage(
		state: State | undefined,
		options: Partial<EditProfilePageOptions> = {},
		done: () => void = () => {},
	): void {
		UsersController.fetchUserMiddleware(context, () => {
			const { user } = context;
			if (user) {
				const copy = { originalModel: user, model: user.clone() };
				const page = create("EditProfilePage", { state, ...copy, ...options });
				page.open();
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

	/** Without a state in the options, the page opens on the active tab. */
	static openAddressEditPage(
		options: AddressPageOptions & { model: Address },
		done?: () => void,
	): void {
		openAddress(options);
		done?.();
	}

	/** Calls back when the page closes: with the address if one was saved, else with none. */
	static openNewAddressPage(
		options: AddressPageOptions = {},
		done?: (error: null, address?: Address) => void,
	): void {
		openNewAddress(options, (address) => done?.(null, address));
	}

	/** Removes the address if the customer confirms it. */
	static deleteAddress(address: Address | undefined, done?: () => void): void {
		if (address) removeAddress(address);
		else setTimeout(() => done?.());
	}

	/** Editors also see content that isn't published yet. */
	static isEditor(): boolean {
		const { auth, user } = context;
		return auth.isLoggedIn() && readList(user?.get("roles")).includes(EDITOR);
	}

	static openNewsletterInfoPage(state: State | undefined): void {
		withUser((user) => {
			const both = { originalModel: user, model: user };
			const options = { state, ...both, ...pageOptions() };
			const page = create("NewsletterPage", options);
			page.open();
		});
	}

	/** Opens the page only once the consents were read, because saving sends all of them. */
	static openManagePrivacyPage(state: State | undefined): void {
		withUser((user) => {
			const { privacy: model } = user.clone();
			sendCovered(
				(handlers) => model.fetch({ network: "user:privacy", ...handlers }),
				() => {
					const both = { originalModel: user.privacy, model };
					const options = { state, ...both, ...pageOptions() };
					const page = create("UserPrivacyPage", options);
					page.open();
				},
			);
		});
	}
}

/** Calls `go` with the customer's record, and reads it first if it is missing. */
function withUser(go: (user: User) => void): void {
	UsersController.fetchUserMiddleware(context, () => {
		if (context.user) go(context.user);
	});
}
