import { $ } from "modelbase";
import { BaseView, type Content, Markup, setContent } from "paneworks";
import { newDiv } from "../../core/helpers/dom";

/** The content of a placeholder. */
export type Placeholder = Content | Element | JQuery | BaseView;

/** The placeholders of a list. The last one that was added is the first to be removed. */
export default class Placeholders {
	#shown: { wrapper: HTMLElement; content: Placeholder }[] = [];

	constructor(private readonly list: HTMLElement) {}

	push(content: Placeholder): void {
		const wrapper = newDiv({ className: "banner-placeholder" }, this.list);
		if (typeof content === "string" || content instanceof Markup)
			setContent(wrapper, content);
		else if (content instanceof BaseView) wrapper.append(content.render().el);
		else $(wrapper).append(content);
		this.#shown.push({ wrapper, content });
	}

	pop(): void {
		const { wrapper, content } = this.#shown.pop() ?? {};
		if (content instanceof BaseView) content.destroy();
		wrapper?.remove();
	}

	clear(): void {
		while (this.#shown.length > 0) this.pop();
	}
}
