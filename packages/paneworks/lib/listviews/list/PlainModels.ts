import { Collection, type Model } from "modelbase";

/** Creates collections for callers that have an array of models. */
export default class PlainModels {
	#collection: Collection | undefined;

	/** Creates a collection of the same class as `last`, which the list has shown until now. */
	wrap(models: Model[], last: Collection | undefined): Collection {
		const Wrapper = (last?.constructor ?? Collection) as typeof Collection;
		this.drop();
		this.#collection = new Wrapper(models);
		return this.#collection;
	}

	/**
	 * Removes the collection's listeners from the models. Otherwise the models would keep the
	 * collection in memory.
	 */
	drop(): void {
		const { models = [] } = this.#collection ?? {};
		for (const model of models) model.off("all", undefined, this.#collection);
		this.#collection = undefined;
	}
}
