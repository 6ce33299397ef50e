import { tsImport } from "tsx/esm/api";

/* The first file of a thread can't be TypeScript. */
await tsImport("./shopThread.ts", import.meta.url);
