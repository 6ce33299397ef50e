export { storePickingsUrls } from "./lib/storePickingsUrls";
