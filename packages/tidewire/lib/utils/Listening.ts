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

/** Is called once: with the value, or with the reason why there is none. */
export type Caller = (error: AnswerError | null, value?: DataSnapshot) => void;

/** A record or a list of the live database. */
interface Owner {
	/** The app's client when it has none of its own. */
	firebase?: FirebaseClient | undefined;
	/** Where it listens. */
	db_ref?: Query | undefined;
	listening?: Listening | undefined;
	releaseFirebase(): unknown;
}

interface ListeningOptions {
	/** Says where to listen. It may throw. */
	findPlace(client: FirebaseClient): Query;
	/** Whether to go on after the value, which is the usual case. */
	bind?: boolean;
	/** In milliseconds. */
	timeout?: number;
	/** Hears that the place is known, and the value asked for. */
	onStart?(): void;
	/** Hears how the read ended, before the callers do. */
	onRead?(error: AnswerError | null, value?: DataSnapshot): void;
	/** Hears of a value that came after the callers had been told of none. */
	onLateValue?(value: DataSnapshot): void;
	/** Hears what happened to the children since then, once a frame at most. */
	onChildren?(events: ChildEvent[]): void;
}

/**
 * What a record or a list hears of its place in the database, until it is released:
 * the whole value or the reason why there is none, and then the news.
 */
export class Listening {
	#owner: Owner;
	#options: ListeningOptions;
	#callers: Caller[];
	#news: FrameQueue<ChildEvent>;
	#timer: ReturnType<typeof setTimeout> | undefined;
	#stops: Stop[] = [];
	#isReading = true;
	#hasValue = false;
	#isOver = false;

	private constructor(
		owner: Owner,
		options: ListeningOptions,
		callers: Caller[],
	) {
		this.#owner = owner;
		this.#options = options;
		this.#callers = callers;
		this.#news = new FrameQueue((events) => options.onChildren?.(events));
	}

	/**
	 * Takes the place of what the owner listened to. Who still waits for that gets the
	 * new value.
	 */
	static start(
		owner: Owner,
		{ bind = true, ...options }: ListeningOptions,
		caller: Caller,
	): void {
		const { listening: former } = owner;
		const callers = former ? former.#handOver() : [];
		owner.releaseFirebase();
		owner.listening = new Listening(owner, { ...options, bind }, [
			...callers,
			caller,
		]);
		owner.listening.#start();
	}

	/** Whether somebody waits for the value. */
	get isReading(): boolean {
		return this.#isReading;
	}

	get isOver(): boolean {
		return this.#isOver;
	}

	/** Hears nothing from now on. Who still waits for the value is told so. */
	release(): void {
		this.#stop();
		this.#end(new AnswerError("abort"));
	}

	/** The value comes before this returns when somebody else listens to the place. */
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

	#handOver(): Caller[] {
		this.#stop();
		clearTimeout(this.#timer);
		this.#isReading = false;
		return this.#callers.splice(0);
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
		if (bind) this.#stops.push(client.listen(place, this.#hear));
		this.#stops.push(client.read(place, this.#take, this.#fail));
	}

	/** Children that were there before come with the value. */
	#hear = (event: ChildEvent): void => {
		if (this.#hasValue) this.#news.add(event);
	};

	#take = (value: DataSnapshot): void => {
		this.#hasValue = true;
		if (this.#isReading) this.#end(null, value);
		else this.#options.onLateValue?.(value);
	};

	#fail = (error: unknown): void => {
		this.#stop();
		this.#end(new AnswerError("error", error));
	};

	/** What is bound still gets its value when the line comes back, however late. */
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
		const callers = this.#callers.splice(0);
		const answer = () => {
			for (const call of callers) call(error, value);
		};
		// Who releases a record is in the middle of something.
		if (error?.textStatus === "abort") setTimeout(answer);
		else answer();
	}

	#stop(): void {
		this.#isOver = true;
		for (const stop of this.#stops.splice(0)) stop();
		this.#news.clear();
	}
}
