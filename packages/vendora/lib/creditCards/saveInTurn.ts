import context from "ambientbox";

type Done = (failure?: unknown) => void;

/**
 * Saves a choice that can change while it is being saved. Two requests at the same time could
 * arrive in the wrong order, so the next one waits, and then saves the latest choice. `onFailed`
 * gets the failure of the last request. Its `isSaved` compares the choice at that moment with the
 * one that was sent.
 */
export function saveInTurn(
	readChoice: () => unknown,
	save: (done: Done) => void,
	onFailed: (failure: unknown, isSaved: () => boolean) => void,
): () => void {
	let isSaving = false;
	let isChanged = false;
	const start = () => {
		isChanged = isSaving;
		if (isSaving || !context.auth.isLoggedIn()) return;
		isSaving = true;
		const choice = readChoice();
		save((failure) => {
			isSaving = false;
			if (isChanged) start();
			else if (failure) onFailed(failure, () => readChoice() === choice);
		});
	};
	return start;
}
