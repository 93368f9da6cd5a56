/** Code of a purchase of which nobody knows whether it has happened; the result's own message says so. */
export const unsure = -2
