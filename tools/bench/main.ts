import { benchOpening } from "./opening";
import { benchPages } from "./pages";
import { benchScrolling } from "./scrolling";
import { benchSizes } from "./sizes";
import { benchStart } from "./start";

await benchSizes();
await benchStart();
await benchPages();
await benchOpening();
await benchScrolling();
