import type { BrowserEvent, BrowserWindow } from "platform/inAppBrowser";
import { windowFixer } from "../../../core/device/windowFixer";

/** What the app does on the way to the next state. */
type Act = "run" | "check" | "show" | "hide";

type Name = "loadstart" | "loadstop" | "loaderror" | "message" | "exit";

/**
 * The course of a payment through a window: for each state, what may come, which state
 * follows, and what the app does then. What isn't listed is passed over. A state without
 * a row is an ending.
 */
export type Course<State extends string, Sign extends string> = {
	[From in State]?: Partial<Record<Sign, readonly [to: State, act?: Act]>>;
};

export interface Journey<State extends string, Sign extends string> {
	course: Course<State, Sign>;
	begin: State;
	/** What an event means. Nothing for one that has no meaning. */
	read(name: Name, event: BrowserEvent): Sign | undefined;
	acts: Partial<Record<Act, () => void>>;
	/** What comes by itself when a state lasts too long, as nobody sees a hidden window. */
	silence?: { state: State; sign: Sign; afterMs: number };
}

export interface Ending<State> {
	state: State;
	/** Where the payment stood before. */
	from: State;
	event: BrowserEvent;
}

const NAMES: Name[] = ["loadstart", "loadstop", "loaderror", "message", "exit"];

/**
 * Follows a window to its one ending, and closes it. Its events only feed the course: they
 * come in any order, twice, or late.
 */
export function followWindow<State extends string, Sign extends string>(
	page: BrowserWindow,
	{ course, begin, read, acts, silence }: Journey<State, Sign>,
): Promise<Ending<State>> {
	return new Promise((resolve) => {
		let state = begin;
		let isOpen = true;
		let timer: ReturnType<typeof setTimeout> | undefined;
		const deeds: typeof acts = {
			show: () => windowFixer.show(page),
			hide: () => windowFixer.hide(page),
			...acts,
		};

		const take = (sign: Sign | undefined, event: BrowserEvent) => {
			const step = sign && course[state]?.[sign];
			if (!step) return;
			const from = state;
			const [to, act] = step;
			state = to;
			clearTimeout(timer);
			if (!course[state]) {
				end({ state, from, event });
				return;
			}
			if (silence?.state === state)
				timer = setTimeout(() => take(silence.sign, {}), silence.afterMs);
			if (act) deeds[act]?.();
		};

		const listeners = NAMES.map((name) => {
			const hear = (event: BrowserEvent = {}) => {
				if (name === "exit") isOpen = false;
				take(read(name, event), event);
			};
			page.addEventListener(name, hear);
			return () => page.removeEventListener(name, hear);
		});

		const end = (ending: Ending<State>) => {
			for (const stopListening of listeners) stopListening();
			if (isOpen) windowFixer.close(page);
			resolve(ending);
		};
	});
}
