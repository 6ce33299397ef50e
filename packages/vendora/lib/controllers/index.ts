export { default as AuthController } from "./AuthController";
export { default as CountrySettingsController } from "./CountrySettingsController";
export { default as SettingsController } from "./SettingsController";
