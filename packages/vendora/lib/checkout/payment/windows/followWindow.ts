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
	/** A sign that comes by itself when one of these states lasts longer than its time. */
	silence?: { sign: Sign; afterMs: Partial<Record<State, number>> };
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
			const afterMs = silence?.afterMs[state];
			if (afterMs) timer = setTimeout(() => take(silence.sign, {}), afterMs);
			if (act) deeds[act]?.();
		};

		const stopListening = listenTo(page, (name, event) => {
			if (name === "exit") isOpen = false;
			take(read(name, event), event);
		});

		const end = (ending: Ending<State>) => {
			stopListening();
			if (isOpen) windowFixer.close(page);
			resolve(ending);
		};
	});
}
