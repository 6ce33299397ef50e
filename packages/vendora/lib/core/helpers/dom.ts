type Properties = Record<string, unknown>;

type Parent = Node | JQuery | null;

/**
 * Makes an element. Each entry is a property; one whose name has a hyphen is an attribute,
 * and one whose value is an object holds styles.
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

/**
 * Calls back for every node that passes the test when it is added anywhere beneath the root;
 * with `once`, for the first one only.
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
