/** The path of everything that belongs to a country. */
export const BASE = "/brands/:brand/countries/:country";

/** The path of a customer's own records. For a guest, the user is "anonymous". */
export const USER = `${BASE}/users/:user` as const;

/** The path of everything that belongs to a store. */
export const STORE = "/brands/:brand/stores/:storeId";
