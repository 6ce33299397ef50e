export {
	default as MainCategoriesListItemView,
	default as SubCategoriesListItemView,
} from "./CategoriesListItemView";
export {
	default as MainCategoriesListView,
	default as SubCategoriesListView,
} from "./CategoriesListView";
export { default as MainCategoriesHeaderView } from "./MainCategoriesHeaderView";
export { default as MainCategoriesPage } from "./MainCategoriesPage";
export { default as SubCategoriesHeaderView } from "./SubCategoriesHeaderView";
export { default as SubCategoriesPage } from "./SubCategoriesPage";
