/** Reply codes that several features use; others choose theirs above 1100 and name their texts themselves. */
export const OK = 200;
export const BAD_ARGUMENTS = 400;
export const BAD_TOKEN = 401;
export const UNKNOWN_ROUTE = 404;
export const FAULT = 500;
export const NOT_ENOUGH = 1001;
