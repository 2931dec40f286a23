/** What other features add to the senior draws: each sets its own, until then there is nothing. */
export const drawBonuses = {
  /** Further free draws of the collection club: how many a day has, and how many of them are used. */
  getClubAddBuildHighFree: (): number => 0,
  getClubUseBuildHighFree: (): number => 0,
  /** Until when the duel palace brings luck, in milliseconds. */
  getLuckyEnd: (): number => 0,
};
