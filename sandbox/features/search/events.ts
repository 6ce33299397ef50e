import { Failure } from "../../http/failure";

/** Reports what a customer did with products that a search had found. */
export interface Event {
	eventType: "click" | "conversion" | "view";
	eventName: string;
	index: string;
	userToken: string;
	objectIDs?: string[];
	positions?: number[];
	queryID?: string;
}

/** Throws for an incomplete event. A click after a search needs the position of each product. */
export function checkEvent(event: Event): void {
	const { eventType, eventName, index, userToken, queryID } = event;
	const { objectIDs = [], positions = [] } = event;
	const isNamed = eventType && eventName && index && userToken;
	const needsPositions = eventType === "click" && queryID;
	if (!isNamed || (needsPositions && positions.length !== objectIDs.length))
		throw new Failure(422, { status: 422, message: "The event is incomplete" });
}
