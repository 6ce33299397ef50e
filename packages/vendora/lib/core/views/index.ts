export { default as BarcodeScannerModal } from "./scanner/BarcodeScannerModal";
export { default as FooterForListView } from "./widgets/FooterForListView";
export { default as PhotoUploaderView } from "./widgets/PhotoUploaderView";
export { default as RefreshButtonView } from "./widgets/RefreshButtonView";
export { default as RangeField } from "./widgets/range/RangeField";
export { default as TabbedView } from "./widgets/TabbedView";
export { default as TooltipView } from "./widgets/TooltipView";
