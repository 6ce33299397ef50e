/** What the boot page offers the app; see www/index.html. */
interface Window {
	/** Removes the placeholder. Returns true when it was removed before. */
	removeBootPlaceholder?: () => true | undefined;
	/** Makes the placeholder transparent. It still keeps touches away from the app. */
	clearBootPlaceholder?: () => void;
	/** Tells the customer that the app can't start, and lets them try again. */
	showBootFailure?: () => void;
	/** Called when the app is opened by an address. */
	handleOpenURL?: (address: string) => void;
	/** Whether the placeholder is gone. */
	AppBoot?: boolean;
}
