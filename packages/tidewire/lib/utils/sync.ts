import type { DatabaseReference } from "firebase/database";
import { readAnswer } from "modelbase";
import { requireClient } from "../client/openClient";
import type FirebaseModel from "../FirebaseModel";
import { ANSWER_TIMEOUT_MS, AnswerError } from "./AnswerError";

export interface SyncOptions {
	/** Whether a write sets these fields to the time of the server. */
	created?: boolean;
	modified?: boolean;
	/** Whether to follow the record after it was read. */
	bind?: boolean;
	/** In milliseconds. */
	timeout?: number;
	success?(value?: unknown): void;
	error?(place: DatabaseReference | undefined): void;
	/** The reason of a failure, under the name that the library uses for requests over HTTP. */
	textStatus?: string;
	errorThrown?: unknown;
}

/**
 * Reads, writes or deletes a record of the live database for the library. Returns the place of the
 * record there.
 */
export default function sync(
	method: string,
	model: FirebaseModel,
	options: SyncOptions = {},
): DatabaseReference | undefined {
	if (method === "read") {
		model.bindFirebase(options, (error, value) => {
			if (error) fail(error, model.db_ref, options);
			else options.success?.(readAnswer(value?.val()));
		});
		return model.db_ref;
	}
	model.trigger("request", model, model.db_ref, options);
	let place: DatabaseReference | undefined;
	const act = async () => {
		place = model.getReference();
		await write(method, model, place, options);
	};
	act().then(
		() => options.success?.(),
		(error) => fail(error, place, options),
	);
	return place;
}

function fail(
	error: unknown,
	place: DatabaseReference | undefined,
	options: SyncOptions,
): void {
	options.textStatus =
		error instanceof AnswerError ? error.textStatus : "error";
	options.errorThrown = error;
	options.error?.(place);
}

/**
 * Writes or deletes the record. After the timeout the caller gets an error, but the client still
 * sends the change when it is online again.
 */
async function write(
	method: string,
	model: FirebaseModel,
	place: DatabaseReference,
	options: SyncOptions,
): Promise<void> {
	const { timeout = ANSWER_TIMEOUT_MS } = options;
	const client = requireClient(model.firebase);
	const written =
		method === "delete"
			? client.remove(findRecord(model, place))
			: client.write(place, toValues(model, options));
	const expired = new Promise<never>((_resolve, reject) => {
		setTimeout(() => reject(new AnswerError("timeout")), timeout);
	});
	return Promise.race([written, expired]);
}

/** Finds the place of a record. Its address either ends in its id, or is the address of its list. */
function findRecord(
	model: FirebaseModel,
	place: DatabaseReference,
): DatabaseReference {
	const key = encodeURIComponent(model.id);
	if (place.key === key) return place;
	return requireClient(model.firebase).reference(`${model.url()}/${key}`);
}

/**
 * The time of the server stays a placeholder in the record until the real value comes.
 * `created` isn't written again meanwhile, or every save would change it.
 */
function toValues(
	model: FirebaseModel,
	{ created, modified }: SyncOptions,
): object {
	const { attributes, stamps } = model;
	const now = requireClient(model.firebase).timestamp();
	const isStamped = typeof attributes.created === "object";
	if (created ?? stamps.created) attributes.created ||= now;
	if (modified ?? stamps.modified) attributes.modified = now;
	return Object.fromEntries(
		Object.entries(attributes).filter(
			([name, value]) =>
				value !== undefined && !(name === "created" && isStamped),
		),
	);
}
