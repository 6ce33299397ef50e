/*
 * Stands in for the platform's bridge in a browser, where nothing has to be
 * waited for. The hybrid shell puts its own bridge in the place of this file.
 */
setTimeout(() => {
	document.dispatchEvent(new Event("deviceready"));
});
