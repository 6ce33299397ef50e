import HybrisProduct from "../products/HybrisProduct";

/** A product in a banner. */
export default class BannerProduct extends HybrisProduct {}
