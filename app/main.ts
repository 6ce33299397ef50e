import "paneworks/styles.css";
import ShopApplication from "./ShopApplication";
import { ensureStorage } from "./utils/ensureStorage";
import { reportUncaughtErrors } from "./utils/reportUncaughtErrors";

reportUncaughtErrors();
ensureStorage();
new ShopApplication();
