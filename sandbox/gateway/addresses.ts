/** The beginnings of the gateway's paths, each with its parameters. */
const BRAND = "/brands/:brand";
export const COUNTRY = `${BRAND}/countries/:country` as const;
/** Whose records stand below it: the customer's e-mail, or "anonymous". */
export const USER = `${COUNTRY}/users/:email` as const;
export const STORE = `${BRAND}/stores/:storeId` as const;
