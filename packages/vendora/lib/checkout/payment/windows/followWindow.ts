import context from "ambientbox";
import type { BrowserEvent, BrowserWindow } from "platform/inAppBrowser";
import { windowFixer } from "../../../core/device/windowFixer";
import { listenTo, type Name } from "./listenTo";

/** What the app does when the state changes. */
type Act = "run" | "check" | "show" | "hide";

/**
 * The course of a payment in a window. For each state it lists the signs that count, the next
 * state, and what the app does then. Other signs are ignored. A state without a row ends the
 * payment.
 */
export type Course<State extends string, Sign extends string> = {
	[From in State]?: Partial<Record<Sign, readonly [to: State, act?: Act]>>;
};

export interface Journey<State extends string, Sign extends string> {
	course: Course<State, Sign>;
	begin: State;
	/** Reads the sign that an event stands for. Undefined for an event without a meaning. */
	read(name: Name, event: BrowserEvent): Sign | undefined;
	acts: Partial<Record<Act, () => void>>;
	/** Finds a sign without the window, while a state lasts. The signal aborts when it ends. */
	meanwhile?: Partial<Record<State, (signal: AbortSignal) => Promise<Sign>>>;
}

export interface Ending<State> {
	state: State;
	/** The state before the last one. */
	from: State;
	event: BrowserEvent;
}

/**
 * Follows a window until the payment ends, and closes it. The window's events may come in any
 * order, twice, or late.
 */
export function followWindow<State extends string, Sign extends string>(
	page: BrowserWindow,
	{ course, begin, read, acts, meanwhile }: Journey<State, Sign>,
): Promise<Ending<State>> {
	return new Promise((resolve) => {
		let state = begin;
		let isOpen = true;
		let isInFront = true;
		let stay = new AbortController();
		const deeds: typeof acts = {
			show: () => {
				isInFront = true;
				windowFixer.show(page);
			},
			hide: () => {
				windowFixer.hide(page);
				uncover();
			},
			...acts,
		};
		const uncover = () => {
			if (isInFront) context.loadingScreen?.tellAgain();
			isInFront = false;
		};

		const take = (sign: Sign | undefined, event: BrowserEvent) => {
			const step = sign && course[state]?.[sign];
			if (!step) return;
			const from = state;
			const [to, act] = step;
			state = to;
			stay.abort();
			if (!course[state]) {
				end({ state, from, event });
				return;
			}
			stay = new AbortController();
			const { signal } = stay;
			meanwhile?.[state]?.(signal).then((found) => {
				if (!signal.aborted) take(found, {});
			});
			if (act) deeds[act]?.();
		};

		const stopListening = listenTo(page, (name, event) => {
			if (name === "exit") isOpen = false;
			take(read(name, event), event);
		});

		const end = (ending: Ending<State>) => {
			stopListening();
			// The result counts even if the phone fails to close the window.
			resolve(ending);
			if (isOpen) windowFixer.close(page);
			uncover();
		};
	});
}
