export { default as AddressesListItemView } from "./AddressesListItemView";
export { default as AddressesListView } from "./AddressesListView";
export { default as AddressesPage } from "./AddressesPage";
export { default as AddressesSelectorView } from "./AddressesSelectorView";
export { default as EditAddressPage } from "./EditAddressPage";
export { default as FormAddressView } from "./FormAddressView";
