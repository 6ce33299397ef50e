/** Thrown to answer a request with this status and this body. */
export class Failure extends Error {
	/** Whether a page of another origin can't read the answer, and sees status 0. */
	isHidden = false;

	constructor(
		readonly status: number,
		readonly body: unknown,
	) {
		super(`Answered with ${status}`);
		if (!Number.isInteger(status) || status < 200 || status > 599)
			throw new RangeError(`An answer can't have the status ${status}`);
	}
}

/** Thrown to answer a request with an error in the form of the commerce back end. */
export class Refusal extends Failure {
	constructor(
		status: number,
		error: { type: string; reason: string; message: string; subject: string },
	) {
		super(status, { errors: [error] });
	}
}
