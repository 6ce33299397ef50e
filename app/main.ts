import "paneworks/styles.css";
import ShopApplication from "./ShopApplication";
import { reportUncaughtErrors } from "./utils/reportUncaughtErrors";

reportUncaughtErrors();
new ShopApplication();
