import context from "ambientbox";
import { requireClass } from "classbin";
import { judge } from "../../cart/flow/verdict";
import { l } from "../../core/country/localizations";
import CoreBarView from "../../core/views/bars/CoreBarView";
import { closeAtSignOut } from "../../core/views/closeAtSignOut";
import EditPage, {
	type EditPageOptions,
	type SaveHandlers,
} from "../../core/views/EditPage";
import { refreshUser } from "../refreshUser";
import type User from "../User";
import FormPersonalInfoView from "./FormPersonalInfoView";

/** The customer's name, phones and birthday, and what she likes. */
export default class PersonalInfoPage extends EditPage<User> {
	#bar = new CoreBarView({
		state: this.getState(),
		addClass: "form-bar back-bar",
		title: l("USER_PROFILE_INFO->TITLE"),
	});
	#form = this.follow(
		new FormPersonalInfoView({ state: this.getState(), model: this.model }),
	);

	constructor(options: EditPageOptions<User>) {
		super(options);
		const { originalModel } = options;
		this.listenTo(originalModel, "sync", () =>
			this.model.set(originalModel.attributes),
		);
		closeAtSignOut(this);
	}

	/** As the analysts know the screen. */
	getName(): string {
		return "my_profile";
	}

	override addClass(): string {
		return "personal-info-page";
	}

	override getNavigationBar(): CoreBarView {
		return this.#bar;
	}

	override onActivate(firstTime: boolean): void {
		super.onActivate(firstTime);
		if (firstTime) context.pubsub.trigger("analytics", "myaccount_profile");
	}

	/** What the form doesn't ask isn't sent. Without a word from the shop, its record tells what it has. */
	protected override send({ success, error }: SaveHandlers): void {
		this.model.save(this.#form.getFieldsValue(), {
			validate: false,
			success,
			error: (user, failure) => {
				if (judge(failure) === "unclear")
					refreshUser(this.options.originalModel);
				error(user, failure);
			},
		});
	}

	protected override onSaved(answer: unknown): void {
		super.onSaved(answer);
		this.options.originalModel.trigger("user:changed");
		requireClass("StoresController").setUserFavouriteStores();
	}
}
