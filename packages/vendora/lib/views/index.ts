export { default as CoreFormView } from "./CoreFormView";
export { default as CorePage } from "./CorePage";
export { default as CoreView } from "./CoreView";
export { default as CoreBarView } from "./navigations/CoreBarView";
export { default as LogoBarView } from "./navigations/LogoBarView";
export { default as MenuBarView } from "./navigations/MenuBarView";
