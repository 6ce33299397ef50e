import context, { type Context } from "ambientbox";
import { create } from "classbin";
import type { Model } from "modelbase";
import type { PageView, PageViewOptions, State } from "paneworks";
import type { Continuation, Middleware } from "routeworks";
import type Address from "../addresses/Address";
import { removeAddress } from "../addresses/removeAddress";
import Performance from "../core/performance/Performance";
import { createLoader, createLoaderStep } from "../core/records/loadChoices";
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
import type UserPrivacy from "./UserPrivacy";

declare module "ambientbox" {
	interface Collections {
		/** What customers can say of themselves in their profile. */
		interests?: Interests;
		occupations?: Occupations;
	}
}

/** Edits a copy, and copies back what was saved. */
interface EditPageOptions<T extends Model> extends PageViewOptions {
	originalModel?: T;
	model?: T;
}

type EditPage<T extends Model> = new (options: EditPageOptions<T>) => PageView;

declare module "classbin" {
	/** What isn't registered yet; its view takes the place of the line. */
	interface Classes {
		NewsletterPage: EditPage<User>;
		UserPrivacyPage: EditPage<UserPrivacy>;
	}
}

type UserCallback = (error: unknown, user?: User) => void;

/** What the roles of customers name those who write the content pages. */
const EDITOR = "appb2cqagroup";

/** Loads the customer, lets her sign in, and opens the pages of her account. */
export default class UsersController {
	static openProfileMiddleware = createStep((options: EditPageOptions<User>) =>
		UsersController.openProfilePage(context.tabs.getActiveState(), options),
	);

	static openLoginModalMiddleware = createStep((options: SignInOptions) =>
		UsersController.openLoginModal(options),
	);

	static openPasswordForgottenModalMiddleware = createStep(
		(options: SignInOptions) =>
			UsersController.openPasswordForgottenModal(options),
	);

	static openRegisterModalMiddleware = createStep((options: SignInOptions) =>
		UsersController.openRegisterModal(options),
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
		options: EditPageOptions<User> = {},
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
			const { loadingScreen, pubsub } = context;
			const { privacy: model } = user.clone();
			loadingScreen?.show();
			model.fetch({
				network: "user:privacy",
				success: () => {
					loadingScreen?.hide();
					const both = { originalModel: user.privacy, model };
					const options = { state, ...both, ...pageOptions() };
					const page = create("UserPrivacyPage", options);
					state?.get("viewstack")?.pushView(page, { animated: true });
				},
				error: (_privacy, failure) => {
					loadingScreen?.hide();
					pubsub.trigger("error", failure);
				},
			});
		});
	}
}

/** Goes on with the customer's record, which is read first if it is missing. */
function withUser(go: (user: User) => void): void {
	UsersController.fetchUserMiddleware(context, () => {
		if (context.user) go(context.user);
	});
}

/** A route step that opens something, and goes on. */
function createStep<Options extends object>(open: (options: Options) => void) {
	return (
		_context: Context,
		...args: [next: Continuation] | [options: Options, next: Continuation]
	): void => {
		const [options, next] = args.length === 1 ? [{} as Options, args[0]] : args;
		open(options);
		next();
	};
}
