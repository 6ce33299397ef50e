import context from "ambientbox";
import type { BaseView } from "paneworks";

interface PersonalView extends BaseView {
	/** Whether the view shows something that other customers must not see. */
	isPrivate: boolean;
	/** Whether the customer types or chooses something on it that must survive a lost session. */
	keepsDraft?: boolean;
}

/**
 * Closes a private view when its customer signs out. A view that keeps a draft stays open when
 * only the session was lost: the same customer can go on after signing in again, and if another
 * customer signs in, the view closes.
 */
export function closeWithCustomer(view: PersonalView, close: () => void): void {
	const { pubsub } = context;
	let draftOwner = readCustomer();
	view.listenTo(pubsub, "auth:logout", () => {
		if (view.keepsDraft && context.auth.isSessionLost) return;
		draftOwner = undefined;
		if (view.isPrivate) close();
	});
	view.listenTo(pubsub, "auth:login", () => {
		const customer = readCustomer();
		draftOwner ??= customer;
		if (view.keepsDraft && draftOwner !== customer) close();
	});
}

/** Customers may type their email address with other capitals at the next sign-in. */
function readCustomer(): string | undefined {
	return context.auth?.userId?.toLowerCase();
}
