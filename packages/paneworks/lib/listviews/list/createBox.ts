export default function createBox(className: string): HTMLElement {
	const element = document.createElement("div");
	element.className = className;
	return element;
}
