/** Ends a request with a status and a body of one's own. */
export class Failure extends Error {
	/** A page of another origin can't read it, and sees status 0. */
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

/** Ends a request with an error as the commerce back end words it. */
export class Refusal extends Failure {
	constructor(
		status: number,
		error: { type: string; reason: string; message: string; subject: string },
	) {
		super(status, { errors: [error] });
	}
}
