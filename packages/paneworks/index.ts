export { default as BaseView } from "./lib/BaseView";
export { default as NavigationModalView } from "./lib/dialogs/NavigationModalView";
export { default as PageView } from "./lib/PageView";
export { default as animate } from "./lib/utils/animate";
export { default as BezierEasing } from "./lib/utils/BezierEasing";
export { debounceLeading, debounceTrailing } from "./lib/utils/debounce";
export * from "./lib/utils/html";
export {
	cancelAnimationFrame,
	requestAnimationFrame,
	requestNextAnimationFrame,
} from "./lib/utils/requestAnimationFrame";
export { default as State } from "./lib/utils/State";
export * as search from "./lib/utils/search";
export * as style from "./lib/utils/style";
