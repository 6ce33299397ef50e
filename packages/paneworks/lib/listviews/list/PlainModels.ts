import { Collection, type Model } from "modelbase";

/** Makes collections for callers who have only models. */
export default class PlainModels {
	#collection: Collection | undefined;

	/** A collection of the same class as the last one that the list had. */
	wrap(models: Model[], last: Collection | undefined): Collection {
		const Wrapper = (last?.constructor ?? Collection) as typeof Collection;
		this.drop();
		this.#collection = new Wrapper(models);
		return this.#collection;
	}

	/** The models live on, and must not keep what nobody shows any more. */
	drop(): void {
		const { models = [] } = this.#collection ?? {};
		for (const model of models) model.off("all", undefined, this.#collection);
		this.#collection = undefined;
	}
}
