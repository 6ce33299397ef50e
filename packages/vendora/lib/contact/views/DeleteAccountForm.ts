import context from "ambientbox";
import { create, requireClass } from "classbin";
import type { EventTable } from "modelbase";
import { type FieldValues, setContent, TextField } from "paneworks";
import { l } from "../../core/country/localizations";
import { isUnclear, judge } from "../../core/requests/failures";
import type { Handlers } from "../../core/requests/promises";
import type { ContactUsAttributes } from "../ContactUs";
import delete_account from "./delete_account";
import MessageForm, {
	createMessageField,
	type MessageFormOptions,
} from "./MessageForm";

/** The messages of this form get this reason, because customer service looks for them there. */
const MY_ACCOUNT = "1";

/** Closes the account of the signed-in customer, and signs the customer out. */
export default class DeleteAccountForm extends MessageForm {
	/** Whether the shop may have closed the account after an earlier try. */
	#mayBeClosed = false;

	constructor(options: MessageFormOptions) {
		super(options);
		this.debounce("onPrivacyPreferencesLinkClick");
		this.debounce("onNewsletterLinkClick");
	}

	override events(): EventTable {
		return {
			...super.events(),
			"click .js-privacy-preferences": "onPrivacyPreferencesLinkClick",
			"click .js-newsletter": "onNewsletterLinkClick",
		};
	}

	override onRender(rendered: boolean): void {
		if (rendered) return;
		setContent(this.el, delete_account());
		const { firstName, lastName, email } = getCustomer();
		const own = [
			["name", firstName, l("DELETE_ACCOUNT->FIRST_NAME")],
			["surname", lastName, l("DELETE_ACCOUNT->LAST_NAME")],
			["email", email, l("DELETE_ACCOUNT->EMAIL")],
			["subjectCode", l("DELETE_ACCOUNT->SUBJECT")],
		] as const;
		for (const [field, value, label] of own) {
			const view = new TextField({ field, value, label, disabled: true });
			if (!label)
				view.textFieldAttributes["aria-label"] = l("CONTACTUS->SUBJECT");
			this.showSubView(field, view, ".js-message");
		}
		const message = createMessageField(l("DELETE_ACCOUNT->MESSAGE"));
		this.showSubView("message", message, ".js-message");
		this.showPrivacy(
			l("DELETE_ACCOUNT->PRIVACY"),
			l("DELETE_ACCOUNT->PRIVACY_POLICY_BUTTON"),
		);
	}

	onPrivacyPreferencesLinkClick(): void {
		requireClass("UsersController").openManagePrivacyPage(this.getState());
	}

	onNewsletterLinkClick(): void {
		requireClass("UsersController").openNewsletterInfoPage(this.getState());
	}

	protected override describeMessage(values: FieldValues): ContactUsAttributes {
		const { firstName, lastName, email } = getCustomer();
		const reason = this.options.collection?.get(MY_ACCOUNT);
		return {
			...values,
			name: firstName,
			surname: lastName,
			email,
			subjectCode: reason?.get("code") ?? MY_ACCOUNT,
			subject: l("DELETE_ACCOUNT->SUBJECT"),
		};
	}

	protected override send(handlers: Handlers): void {
		const { message } = this.model.attributes;
		const title = l("DELETE_ACCOUNT->INIT_MESSAGE");
		this.model.set({ message: `${title}\n${message}\n` });
		this.#close(handlers);
	}

	/**
	 * Before the request, reads one of the customer's records to see that the shop still knows the
	 * customer. If the shop refuses the customer after that, it has closed the account, even if the
	 * request seemed to fail.
	 */
	#close({ success, error }: Handlers): void {
		create("UserPrivacy").fetch({
			success: () => this.#sendTwiceIfUnclear({ success, error }),
			error: (_privacy, failure) => {
				const isClosed = this.#mayBeClosed && !context.auth.isLoggedIn();
				if (isClosed) success(this.model, {});
				else error(this.model, failure);
			},
		});
	}

	/**
	 * Sends the request, and sends it once more when it is unclear whether the shop has closed the
	 * account.
	 */
	#sendTwiceIfUnclear({ success, error }: Handlers, isRepeated = false): void {
		super.send({
			success,
			error: (request, failure) => {
				this.#mayBeClosed ||= isUnclear(failure);
				if (!context.auth.isLoggedIn()) success(request, {});
				else if (judge(failure) === "unclear" && !isRepeated)
					this.#sendTwiceIfUnclear({ success, error }, true);
				else error(request, failure);
			},
		});
	}

	protected override thank(): void {
		const { auth, pubsub } = context;
		pubsub.trigger("notify", l("DELETE_ACCOUNT->MESSAGE_SUCCESS"));
		if (auth.isLoggedIn()) auth.logout();
	}
}

function getCustomer() {
	return context.user?.attributes ?? {};
}
