/** Ten-thousandths as a percentage with up to two decimal places. */
export const inPercent = (rate = 0): string => `${Math.floor(rate) / 100}%`;
