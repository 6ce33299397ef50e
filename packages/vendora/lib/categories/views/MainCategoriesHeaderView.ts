import { BaseView } from "paneworks";

/** The two size ranges, which have categories of their own. */
export default class MainCategoriesHeaderView extends BaseView {
	override onRender(rendered: boolean): void {
		if (!rendered) this.createSubView("curvySwitch", "CurvySwitchView");
	}
}
