/**
 * What a page from outside may do in a frame, as the attribute `sandbox` has it: all that it needs,
 * except that it can't put another page in the place of the app.
 */
export const FRAME_RIGHTS =
	"allow-forms allow-modals allow-popups allow-popups-to-escape-sandbox allow-same-origin allow-scripts";
