import HybrisProduct from "../products/HybrisProduct";

/** A product among the content of a page. */
export default class BannerProduct extends HybrisProduct {}
