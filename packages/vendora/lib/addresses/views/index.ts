export { default as EditAddressPage } from "./EditAddressPage";
export { default as FormAddressView } from "./FormAddressView";
