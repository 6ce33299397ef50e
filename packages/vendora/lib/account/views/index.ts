export { default as EditProfilePage } from "./EditProfilePage";
export { default as FormPasswordForgottenView } from "./FormPasswordForgottenView";
export { default as FormSignInView } from "./FormSignInView";
export { default as PasswordForgottenPage } from "./PasswordForgottenPage";
export { default as SignInModal } from "./SignInModal";
export { default as SignInPage } from "./SignInPage";
export { default as SignInView } from "./SignInView";
