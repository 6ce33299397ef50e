import "paneworks/styles.css";
import { ensureStorage } from "./boot/ensureStorage";
import { reportUncaughtErrors } from "./boot/reportUncaughtErrors";
import ShopApplication from "./ShopApplication";

reportUncaughtErrors();
ensureStorage();
new ShopApplication();
