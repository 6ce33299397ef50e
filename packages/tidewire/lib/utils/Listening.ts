import type { DataSnapshot, Query } from "firebase/database";
import type {
	ChildEvent,
	FirebaseClient,
	Stop,
} from "../client/FirebaseClient";
import { getClient } from "../client/openClient";
import {
	ANSWER_TIMEOUT_MS,
	AnswerError,
	OFFLINE_TIMEOUT_MS,
} from "./AnswerError";
import { FrameQueue } from "./FrameQueue";

/** Called once, with the value or with the reason why there is none. */
export type Callback = (
	error: AnswerError | null,
	value?: DataSnapshot,
) => void;

/** A record or a list of the live database. */
interface Owner {
	/** Set to the client of the app when the owner has none of its own. */
	firebase?: FirebaseClient | undefined;
	/** The place in the database that it follows. */
	db_ref?: Query | undefined;
	listening?: Listening | undefined;
	releaseFirebase(): unknown;
}

interface ListeningOptions {
	/** Gives the place to listen to. It can throw an error. */
	findPlace(client: FirebaseClient): Query;
	/** Whether to follow the place after its value was read. True by default. */
	bind?: boolean;
	/** In milliseconds. */
	timeout?: number;
	/** Called when the place is known and its value is about to be read. */
	onStart?(): void;
	/** Called with the result of the read, before the callers are. */
	onRead?(error: AnswerError | null, value?: DataSnapshot): void;
	/** Called with a value that came after the callers had got an error. */
	onLateValue?(value: DataSnapshot): void;
	/** Called with the changes of the children since then, at most once a frame. */
	onChildren?(events: ChildEvent[]): void;
}

/**
 * Follows a place in the database for a record or a list until it is released. First comes the
 * whole value or the reason why there is none, and then the changes.
 */
export class Listening {
	#owner: Owner;
	#options: ListeningOptions;
	#callbacks: Callback[];
	#changes: FrameQueue<ChildEvent>;
	#timer: ReturnType<typeof setTimeout> | undefined;
	#stops: Stop[] = [];
	#isReading = true;
	#hasValue = false;
	#isOver = false;

	private constructor(
		owner: Owner,
		options: ListeningOptions,
		callbacks: Callback[],
	) {
		this.#owner = owner;
		this.#options = options;
		this.#callbacks = callbacks;
		this.#changes = new FrameQueue((events) => options.onChildren?.(events));
	}

	/**
	 * Begins to listen, and ends what the owner has listened to before. Callers that still wait
	 * for the earlier value get the new one.
	 */
	static start(
		owner: Owner,
		{ bind = true, ...options }: ListeningOptions,
		callback: Callback,
	): void {
		const { listening: former } = owner;
		const callbacks = former ? former.#takeCallbacks() : [];
		owner.releaseFirebase();
		owner.listening = new Listening(owner, { ...options, bind }, [
			...callbacks,
			callback,
		]);
		owner.listening.#start();
	}

	/** Whether a caller still waits for the value. */
	get isReading(): boolean {
		return this.#isReading;
	}

	get isOver(): boolean {
		return this.#isOver;
	}

	/** Stops listening. Callers that still wait for the value get an error. */
	release(): void {
		this.#stop();
		this.#end(new AnswerError("abort"));
	}

	/** When another listener has the value already, the value comes before this method returns. */
	#start(): void {
		const { firebase } = this.#owner;
		const { timeout = ANSWER_TIMEOUT_MS } = this.#options;
		this.#timer = setTimeout(
			this.#giveUp,
			navigator.onLine ? timeout : Math.min(timeout, OFFLINE_TIMEOUT_MS),
		);
		if (firebase) this.#listen(firebase);
		else getClient().then((client) => this.#listen(client), this.#fail);
	}

	#takeCallbacks(): Callback[] {
		this.#stop();
		clearTimeout(this.#timer);
		this.#isReading = false;
		return this.#callbacks.splice(0);
	}

	#listen(client: FirebaseClient): void {
		if (this.#isOver) return;
		const { findPlace, onStart, bind } = this.#options;
		let place: Query;
		try {
			this.#owner.firebase = client;
			place = findPlace(client);
		} catch (error) {
			this.#fail(error);
			return;
		}
		this.#owner.db_ref = place;
		onStart?.();
		if (this.#isOver) return;
		if (bind) this.#stops.push(client.listen(place, this.#onChild));
		this.#stops.push(client.read(place, this.#receive, this.#fail));
	}

	/** The children that were there at first come with the value, so they aren't reported. */
	#onChild = (event: ChildEvent): void => {
		if (this.#hasValue) this.#changes.add(event);
	};

	#receive = (value: DataSnapshot): void => {
		this.#hasValue = true;
		if (this.#isReading) this.#end(null, value);
		else this.#options.onLateValue?.(value);
	};

	#fail = (error: unknown): void => {
		this.#stop();
		this.#end(new AnswerError("error", error));
	};

	/**
	 * The callers get an error. If the owner follows the place, it still gets the value as soon as
	 * the connection is back.
	 */
	#giveUp = (): void => {
		this.#end(new AnswerError("timeout"));
		this.#owner.firebase?.reconnect();
	};

	#end(error: AnswerError | null, value?: DataSnapshot): void {
		if (!this.#isReading) return;
		this.#isReading = false;
		clearTimeout(this.#timer);
		if (!this.#options.bind) this.#stop();
		this.#options.onRead?.(error, value);
		const callbacks = this.#callbacks.splice(0);
		const answer = () => {
			for (const call of callbacks) call(error, value);
		};
		// The code that releases a record is still running, so its callers are called after it.
		if (error?.textStatus === "abort") setTimeout(answer);
		else answer();
	}

	#stop(): void {
		this.#isOver = true;
		for (const stop of this.#stops.splice(0)) stop();
		this.#changes.clear();
	}
}
