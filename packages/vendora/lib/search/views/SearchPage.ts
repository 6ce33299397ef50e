import type { View } from "modelbase";
import { PageView, type PageViewOptions } from "paneworks";

export interface SearchPageOptions extends PageViewOptions {
	placeholder?: string;
	navigation?: View;
}

/**
 * An empty page without a bar and without animation, in which a search screen can be built. The
 * app itself never opens it: it is there for callers of the registered `EcommerceController`.
 */
export default class SearchPage extends PageView<SearchPageOptions> {
	url(): string {
		return "search";
	}

	override addClass(): string {
		return "search-page";
	}

	override getAnimationPushDuration(): number {
		return 0;
	}

	override changeStatus(): void {}
}
