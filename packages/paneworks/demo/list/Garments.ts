import { Collection } from "modelbase";
import Garment from "./Garment";

const PAGE_SIZE = 10;
const ANSWER_MS = 400;

/** Garments that load page by page, with a delay like that of a real shop. */
export default class Garments extends Collection<Garment> {
	stock: Garment[] = [];

	override get model() {
		return Garment;
	}

	get moreToLoad(): boolean {
		return this.length < this.stock.length;
	}

	loadMore(done: () => void): void {
		setTimeout(() => {
			this.add(this.stock.slice(this.length, this.length + PAGE_SIZE));
			done();
		}, ANSWER_MS);
	}
}
