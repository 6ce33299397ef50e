import { tsImport } from "tsx/esm/api";

/* A thread begins with plain JavaScript. */
await tsImport("./shopThread.ts", import.meta.url);
