/** Code of a request that brought a login instead of an answer: whoever asked loads anew. */
export const loginInstead = -41237255
