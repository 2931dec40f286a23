/** Where units wear equipment. */
export const PLACES = [1, 2, 3, 4] as const;
