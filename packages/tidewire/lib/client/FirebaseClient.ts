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
import { forgetNulls } from "modelbase";
import type { Session } from "./Session";

export interface ClientSettings extends FirebaseOptions {
	/** Where the sign-in is when it doesn't follow the service's own naming. */
	authURL?: string;
}

export interface ChildEvent {
	type: "added" | "changed" | "removed";
	key: string;
	value: unknown;
	/** The key of the child before it, if there is one. */
	previous: string | null;
}

export interface Page {
	order: "asc" | "desc";
	size: number;
	/** The key of the child that it begins with; all others lie beyond it. */
	from?: string;
}

/** How long an attempt to connect may take before another one takes its place. */
const PATIENCE_MS = 10_000;

/** Ends what it was given for. */
export type Stop = () => void;

/** The official client of the cloud back end, cut to what the app does with it. */
export class FirebaseClient {
	readonly app: FirebaseApp;
	readonly database: Database;

	#isConnected = false;
	#lastAttemptMs = Date.now();
	#authURL: string | undefined;
	#session: Session | undefined;
	/** Sign-ins and sign-outs take turns, so that the last one asked for stands. */
	#turn: Promise<unknown> = Promise.resolve();

	constructor({ authURL, ...options }: ClientSettings) {
		this.app = initializeApp(options);
		this.database = getDatabase(this.app);
		this.#authURL = authURL;
		onValue(this.reference(".info/connected"), (value) => {
			this.#isConnected = value.val();
		});
	}

	/** Throws when the path holds a character that none may have: . # $ [ or ] */
	reference(path: string): DatabaseReference {
		return ref(this.database, path);
	}

	/** So many children in the order of their keys, from the first or from the last. */
	page(place: Query, { order, size, from }: Page): Query {
		const isAscending = order === "asc";
		const limit = isAscending ? limitToFirst(size) : limitToLast(size);
		if (from === undefined) return query(place, limit);
		const bound = isAscending ? startAt(null, from) : endAt(null, from);
		return query(place, bound, limit);
	}

	/** A key that no other client makes. Nothing is written. */
	createKey(list: DatabaseReference): string {
		return push(list).key ?? "";
	}

	/** Gives the whole value once, after the children that `listen` tells of. */
	read(
		place: Query,
		done: (snapshot: DataSnapshot) => void,
		fail: (error: Error) => void,
	): Stop {
		if (!this.#isConnected) this.reconnect();
		return onValue(place, done, fail, { onlyOnce: true });
	}

	/**
	 * Takes a new line at once. The client itself notices late that a line is dead, and
	 * after a long outage it lets minutes pass between its attempts.
	 */
	reconnect(): void {
		const isPatient = Date.now() - this.#lastAttemptMs < PATIENCE_MS;
		if (!this.#isConnected && isPatient) return;
		this.#lastAttemptMs = Date.now();
		goOffline(this.database);
		goOnline(this.database);
	}

	/** Tells of the children that are there, and of whatever happens to them. */
	listen(place: Query, hear: (event: ChildEvent) => void): Stop {
		const tell =
			(type: ChildEvent["type"]) =>
			(child: DataSnapshot, previous: string | null = null) =>
				hear({
					type,
					key: child.key ?? "",
					value: forgetNulls(child.val()),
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

	/** Writes these children and leaves the others. */
	write(place: DatabaseReference, values: object): Promise<void> {
		return update(place, values);
	}

	remove(place: DatabaseReference): Promise<void> {
		return remove(place);
	}

	/** Stands in a written value for the moment at which the server takes it. */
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
		const turn = this.#turn.then(act, act);
		this.#turn = turn;
		return turn;
	}
}
