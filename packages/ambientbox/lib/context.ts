/**
 * The one record through which the parts of the app find each other's
 * long-lived objects. The module that fills a member declares it:
 *
 *     declare module "ambientbox" {
 *       interface Context { cart: Cart }
 *     }
 *
 * A member that can be missing while the app runs is declared optional.
 */
// biome-ignore lint/suspicious/noEmptyInterface: its members come by declaration merging
export interface Context {}

const context = {} as Context;

export default context;
