import type { View } from "modelbase";
import { PageView, type PageViewOptions } from "paneworks";

export interface SearchPageOptions extends PageViewOptions {
	placeholder?: string;
	navigation?: View;
}

/**
 * An empty page, kept for a search screen of its own. It has no bar and no animation. No
 * screen opens it: callers use the registered `EcommerceController`.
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
