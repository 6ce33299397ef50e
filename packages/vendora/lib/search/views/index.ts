export { default as FacetsModal } from "./FacetsModal";
export { default as FacetsPage } from "./FacetsPage";
export { default as FacetsSizesView } from "./FacetsSizesView";
export { default as FacetsSizeView } from "./FacetsSizeView";
export { default as FacetsSortView } from "./FacetsSortView";
export { default as ProductsListHeaderView } from "./ProductsListHeaderView";
export { default as ProductsListView } from "./ProductsListView";
export { default as ProductsPage } from "./ProductsPage";
