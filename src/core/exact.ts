/** The result of an operation on decimals as it is on paper: for computers 0.7 + 0.2 is a little less than 0.9. */
export const exact = (result: number): number => Number(result.toPrecision(12));
