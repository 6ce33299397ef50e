export { default as FooterForListView } from "./widgets/FooterForListView";
export { default as RangeField } from "./widgets/range/RangeField";
export { default as TabbedView } from "./widgets/TabbedView";
