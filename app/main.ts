import "paneworks/styles.css";
import ShopApplication from "./ShopApplication";

new ShopApplication();
