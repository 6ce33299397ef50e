import { BaseView } from "paneworks";

/** The choice between the two size ranges, which have their own categories. */
export default class MainCategoriesHeaderView extends BaseView {
	override onRender(rendered: boolean): void {
		if (!rendered) this.createSubView("curvySwitch", "CurvySwitchView");
	}
}
