export { default as TabbedView } from "./TabbedView";
