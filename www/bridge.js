/*
 * Stands in for the platform's bridge in a browser, which is ready at once. The hybrid shell
 * replaces this file with its own bridge.
 */
setTimeout(() => {
	document.dispatchEvent(new Event("deviceready"));
});
