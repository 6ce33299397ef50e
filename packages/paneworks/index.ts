export {
	type BaseViewOptions,
	default as BaseView,
	type Given,
} from "./lib/BaseView";
export {
	type CarouselViewOptions,
	default as CarouselView,
} from "./lib/CarouselView";
export { default as FocusKeeper } from "./lib/dialogs/FocusKeeper";
export { default as ImagesModalView } from "./lib/dialogs/ImagesModalView";
export {
	default as ModalView,
	type ModalViewOptions,
} from "./lib/dialogs/ModalView";
export {
	default as NavigationModalView,
	type NavigationModalViewOptions,
} from "./lib/dialogs/NavigationModalView";
export { pushDialog } from "./lib/dialogs/pushDialog";
export { default as CheckboxField } from "./lib/forms/CheckboxField";
export { default as CreditCardField } from "./lib/forms/CreditCardField";
export {
	default as FormView,
	type FieldValues,
	type FormViewOptions,
} from "./lib/forms/FormView";
export { default as LookupField } from "./lib/forms/LookupField";
export { default as LookupPage } from "./lib/forms/LookupPage";
export { default as PasswordField } from "./lib/forms/PasswordField";
export { default as RadioButtonsField } from "./lib/forms/RadioButtonsField";
export { default as SearchFilterView } from "./lib/forms/SearchFilterView";
export { default as SelectField } from "./lib/forms/SelectField";
export { default as SwitchView } from "./lib/forms/SwitchView";
export { default as TextField } from "./lib/forms/TextField";
export { default as ImageView } from "./lib/ImageView";
export { watchPictures } from "./lib/images/failedPictures";
export {
	default as ListGroupView,
	type ListGroupViewOptions,
} from "./lib/listviews/ListGroupView";
export {
	default as ListItemView,
	type ListItemViewOptions,
} from "./lib/listviews/ListItemView";
export {
	default as ListView,
	type ListCollection,
	type ListRowOptions,
	type ListSelection,
	type ListViewOptions,
} from "./lib/listviews/ListView";
export {
	default as SwipeListItemView,
	type SwipeListItemViewOptions,
} from "./lib/listviews/SwipeListItemView";
export { default as BarView } from "./lib/navigations/BarView";
export { default as NavigationView } from "./lib/navigations/NavigationView";
export {
	default as IosBarView,
	default as OsBarView,
} from "./lib/navigations/OsBarView";
export {
	default as ScrollBarView,
	type ScrollBarViewOptions,
} from "./lib/navigations/ScrollBarView";
export { default as TabBarView } from "./lib/navigations/TabBarView";
export {
	default as TabsView,
	type Tab,
	type TabOptions,
	type TabPage,
	type TabsViewOptions,
} from "./lib/navigations/TabsView";
export { default as TitleBarView } from "./lib/navigations/TitleBarView";
export { default as PageView, type PageViewOptions } from "./lib/PageView";
export { focusTitle } from "./lib/pages/placeFocus";
export { default as RateView } from "./lib/RateView";
export { default as animate } from "./lib/utils/animate";
export { default as BezierEasing } from "./lib/utils/BezierEasing";
export { debounceLeading, debounceTrailing } from "./lib/utils/debounce";
export { dropFocus, focusQuietly, isShown } from "./lib/utils/focus";
export { FRAME_RIGHTS } from "./lib/utils/frameRights";
export * from "./lib/utils/html";
export {
	cancelAnimationFrame,
	requestAnimationFrame,
	requestNextAnimationFrame,
} from "./lib/utils/requestAnimationFrame";
export { default as State } from "./lib/utils/State";
export { scrollBox } from "./lib/utils/scrollBox";
export * as search from "./lib/utils/search";
export * as style from "./lib/utils/style";
export { toDashes } from "./lib/utils/toDashes";
export { default as YoutubePlayerView } from "./lib/YoutubePlayerView";
