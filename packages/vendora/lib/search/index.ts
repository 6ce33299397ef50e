export { default as AlgoliaFacet } from "./AlgoliaFacet";
export { default as AlgoliaFacets } from "./AlgoliaFacets";
export { default as AlgoliaSearchProducts } from "./AlgoliaSearchProducts";
export { default as EcommerceController } from "./EcommerceController";
export { default as Facet } from "./Facet";
export { default as AlgoliaFacetSort } from "./FacetSort";
export { default as AlgoliaFacetSorts } from "./FacetSorts";
export { default as Facets } from "./Facets";
export {
	default as AlgoliaFacetValue,
	default as FacetValue,
} from "./FacetValue";
export {
	default as AlgoliaFacetValues,
	default as FacetValues,
} from "./FacetValues";
export { default as SearchProducts } from "./SearchProducts";
export { default as QuickSearchView } from "./views/QuickSearchView";
