export type { FirebaseClient } from "./lib/client/FirebaseClient";
export { getClient, openClient } from "./lib/client/openClient";
export { default as FirebaseCollection } from "./lib/FirebaseCollection";
export {
	default as FirebaseModel,
	type LiveOptions,
} from "./lib/FirebaseModel";
export { readValue } from "./lib/readValue";
