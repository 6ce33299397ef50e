import { LogoBarView } from "vendora";

/** The bar of the pages with which tabs begin: the logo, and a way to the menu unless it says no. */
export default class AppLogoBarView extends LogoBarView {
	protected override isWithoutMenu(): boolean {
		return false;
	}
}
