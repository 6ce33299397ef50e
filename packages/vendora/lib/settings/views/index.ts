export { default as DevelopersMenuPage } from "./DevelopersMenuPage";
export { default as FormSettingsView } from "./FormSettingsView";
export { default as MarketingCloudInfoPage } from "./MarketingCloudInfoPage";
export { default as SettingsPage } from "./SettingsPage";
