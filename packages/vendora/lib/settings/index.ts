export { default as DevController } from "./DevController";
