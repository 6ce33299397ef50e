/** The oldest systems that the app runs on. */
export const OLDEST = { ios: 16, chrome: 111 };
