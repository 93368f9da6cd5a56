/**
 * Code of a request whose login the fan closed, or ended with another account. They know that nothing came of it: no
 * message says so.
 */
export const loginClosed = 60000
