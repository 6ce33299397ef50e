export { default as WishlistEmptyView } from "./WishlistEmptyView";
export { default as WishlistHeaderView } from "./WishlistHeaderView";
export { default as WishlistListItemView } from "./WishlistListItemView";
export { default as WishlistListView } from "./WishlistListView";
export { default as WishlistPage } from "./WishlistPage";
