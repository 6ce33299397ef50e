/** Where a country's services stand. */
export const BASE = "/brands/:brand/countries/:country";

/** Where a customer's own records stand; a guest's user is "anonymous". */
export const USER = `${BASE}/users/:user` as const;

/** What goes on in one store. */
export const STORE = "/brands/:brand/stores/:storeId";
