export { default as Address } from "./Address";
export { default as Addresses } from "./Addresses";
export {
	AddressActions,
	AddressTypes,
	CustomerTypes,
	Defaults,
	FieldStatuses,
} from "./addressValues";
