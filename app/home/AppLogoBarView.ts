import { LogoBarView } from "vendora";

/** The bar of a tab's first page: the logo, and a button for the menu unless the page hides it. */
export default class AppLogoBarView extends LogoBarView {
	protected override isWithoutMenu(): boolean {
		return false;
	}
}
