import { benchOpening } from "./opening";
import { benchPages } from "./pages";
import { benchSizes } from "./sizes";
import { benchStart } from "./start";

await benchSizes();
await benchStart();
await benchPages();
await benchOpening();
