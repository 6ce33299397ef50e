export { default as Address } from "./Address";
export { default as Addresses } from "./Addresses";
export {
	AddressActions,
	AddressTypes,
	CustomerTypes,
	Defaults,
	FieldStatuses,
} from "./addressValues";
export { default as LocationsController } from "./LocationsController";
export { default as Province } from "./Province";
export { default as Provinces } from "./Provinces";
export { default as State } from "./State";
export { default as States } from "./States";
