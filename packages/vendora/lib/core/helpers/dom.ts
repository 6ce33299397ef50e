type Properties = Record<string, unknown>;

type Parent = Node | JQuery | null;

/**
 * Makes an element. A record among the properties holds styles, a name with a
 * hyphen is an attribute's, any other is a property's.
 */
export function newElement<Tag extends keyof HTMLElementTagNameMap>(
	tag: Tag,
	properties: Properties = {},
	parent?: Parent,
): HTMLElementTagNameMap[Tag] {
	const element = document.createElement(tag);
	for (const [name, value] of Object.entries(properties)) {
		if (typeof value === "object" && value !== null) {
			Object.assign(element.style, value);
		} else if (name.includes("-")) {
			element.setAttribute(name, String(value));
		} else {
			Reflect.set(element, name, value);
		}
	}
	if (parent instanceof Node) parent.appendChild(element);
	else parent?.append(element);
	return element;
}

export function newDiv(
	properties?: Properties,
	parent?: Parent,
): HTMLDivElement {
	return newElement("div", properties, parent);
}

/** A text that stays isn't written anew: a press on it would get lost in some browsers. */
export function writeText(element: Element | undefined, text: string): void {
	if (element && element.textContent !== text) element.textContent = text;
}

/**
 * Watches for nodes that are put anywhere beneath the root, and tells of each that
 * passes the test; with `once`, of the first alone.
 */
export function onAppend(
	root: Node,
	test: (node: Node) => boolean,
	found: (node: Node, watcher: MutationObserver) => void,
	once = false,
): MutationObserver {
	const watcher = new MutationObserver((records) => {
		for (const node of records.flatMap(({ addedNodes }) => [...addedNodes])) {
			if (!test(node)) continue;
			found(node, watcher);
			if (!once) continue;
			watcher.disconnect();
			return;
		}
	});
	watcher.observe(root, { childList: true, subtree: true });
	return watcher;
}

export function onceAppend(
	root: Node,
	test: (node: Node) => boolean,
	found: (node: Node, watcher: MutationObserver) => void,
): MutationObserver {
	return onAppend(root, test, found, true);
}
