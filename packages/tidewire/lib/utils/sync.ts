import type { DatabaseReference } from "firebase/database";
import { forgetNulls } from "modelbase";
import { requireClient } from "../client/openClient";
import type FirebaseModel from "../FirebaseModel";
import { ANSWER_TIMEOUT_MS, AnswerError } from "./AnswerError";

export interface SyncOptions {
	/** Whether a write stamps these fields with the moment at which it lands. */
	created?: boolean;
	modified?: boolean;
	/** Whether to follow the record after it was read. */
	bind?: boolean;
	/** In milliseconds. */
	timeout?: number;
	success?(value?: unknown): void;
	error?(place: DatabaseReference | undefined): void;
	/** Why a request failed, as the library tells it for those over HTTP. */
	textStatus?: string;
	errorThrown?: unknown;
}

/** Does in the live database what the library asks for, and gives the place there. */
export default function sync(
	method: string,
	model: FirebaseModel,
	options: SyncOptions = {},
): DatabaseReference | undefined {
	if (method === "read") {
		model.bindFirebase(options, (error, value) => {
			if (error) fail(error, model.db_ref, options);
			else options.success?.(forgetNulls(value?.val()));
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

/** Without a line the client keeps what it has to write until there is one again. */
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

/** A record's address ends in its id, or is that of the list that holds it. */
function findRecord(
	model: FirebaseModel,
	place: DatabaseReference,
): DatabaseReference {
	const key = encodeURIComponent(model.id);
	if (place.key === key) return place;
	return requireClient(model.firebase).reference(`${model.url()}/${key}`);
}

/**
 * A stamp stays in the record until its live value takes its place. The first one isn't
 * written again, or the record would be created anew whenever it is saved.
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
