import {
	type FirebaseApp,
	type FirebaseOptions,
	initializeApp,
} from "firebase/app";
import {
	type Database,
	type DatabaseReference,
	type DataSnapshot,
	endAt,
	getDatabase,
	goOffline,
	goOnline,
	limitToFirst,
	limitToLast,
	onChildAdded,
	onChildChanged,
	onChildRemoved,
	onValue,
	push,
	type Query,
	query,
	ref,
	remove,
	serverTimestamp,
	startAt,
	update,
} from "firebase/database";
import { readAnswer } from "modelbase";
import { isRecent } from "platform/isRecent";
import type { Session } from "./Session";

export interface ClientSettings extends FirebaseOptions {
	/** The address of the sign-in service, where it isn't the usual one. */
	authURL?: string;
}

export interface ChildEvent {
	type: "added" | "changed" | "removed";
	key: string;
	value: unknown;
	/** The key of the child before it, or null for the first one. */
	previous: string | null;
}

export interface Page {
	order: "asc" | "desc";
	size: number;
	/** The key of the first child on the page. */
	from?: string;
}

/** The time for an attempt to connect before `reconnect` begins another one. */
const TIMEOUT_MS = 10_000;

/** Stops what the function that returned it has begun. */
export type Stop = () => void;

/** The client of the live database, reduced to the functions that the app uses. */
export class FirebaseClient {
	readonly app: FirebaseApp;
	readonly database: Database;

	#isConnected = false;
	#lastAttemptMs = Date.now();
	#authURL: string | undefined;
	#session: Session | undefined;
	/** Sign-ins and sign-outs run one after the other, so that the last one decides. */
	#lastSignIn: Promise<unknown> = Promise.resolve();

	constructor({ authURL, ...options }: ClientSettings) {
		this.app = initializeApp(options);
		this.database = getDatabase(this.app);
		this.#authURL = authURL;
		onValue(this.reference(".info/connected"), (value) => {
			this.#isConnected = value.val();
		});
	}

	/** Throws when the path has one of the forbidden characters: . # $ [ or ] */
	reference(path: string): DatabaseReference {
		return ref(this.database, path);
	}

	/**
	 * Selects a number of children in the order of their keys, from the first one on or from the
	 * last one back.
	 */
	page(place: Query, { order, size, from }: Page): Query {
		const isAscending = order === "asc";
		const limit = isAscending ? limitToFirst(size) : limitToLast(size);
		if (from === undefined) return query(place, limit);
		const bound = isAscending ? startAt(null, from) : endAt(null, from);
		return query(place, bound, limit);
	}

	/** Gives a key that no other client creates. Writes nothing. */
	createKey(list: DatabaseReference): string {
		return push(list).key ?? "";
	}

	/** Reads the whole value once. The value comes after the children that `listen` reports. */
	read(
		place: Query,
		done: (snapshot: DataSnapshot) => void,
		fail: (error: Error) => void,
	): Stop {
		if (!this.#isConnected) this.reconnect();
		return onValue(place, done, fail, { onlyOnce: true });
	}

	/**
	 * Connects again at once. The library itself notices late that a connection is dead, and after
	 * a long failure it waits for minutes between its attempts.
	 */
	reconnect(): void {
		const isStillConnecting = isRecent(this.#lastAttemptMs, TIMEOUT_MS);
		if (!this.#isConnected && isStillConnecting) return;
		this.#lastAttemptMs = Date.now();
		goOffline(this.database);
		goOnline(this.database);
	}

	/** Reports the children that are there, and every later change of them. */
	listen(place: Query, onEvent: (event: ChildEvent) => void): Stop {
		const tell =
			(type: ChildEvent["type"]) =>
			(child: DataSnapshot, previous: string | null = null) =>
				onEvent({
					type,
					key: child.key ?? "",
					value: readAnswer(child.val()),
					previous,
				});
		const stops = [
			onChildAdded(place, tell("added")),
			onChildChanged(place, tell("changed")),
			onChildRemoved(place, tell("removed")),
		];
		return () => {
			for (const stop of stops) stop();
		};
	}

	/** Writes the given children and doesn't change the others. */
	write(place: DatabaseReference, values: object): Promise<void> {
		return update(place, values);
	}

	remove(place: DatabaseReference): Promise<void> {
		return remove(place);
	}

	/** A placeholder that the server replaces by its time when it writes the value. */
	timestamp(): object {
		return serverTimestamp();
	}

	get isSignedIn(): boolean {
		return Boolean(this.#session?.isSignedIn);
	}

	signIn(token: string): Promise<void> {
		return this.#takeTurn(async () => {
			const { Session } = await import("./Session");
			this.#session ??= new Session(this.app, this.#authURL);
			await this.#session.signIn(token);
		});
	}

	signOut(): Promise<void> {
		return this.#takeTurn(async () => this.#session?.signOut());
	}

	#takeTurn(act: () => Promise<void>): Promise<void> {
		const turn = this.#lastSignIn.then(act, act);
		this.#lastSignIn = turn;
		return turn;
	}
}
