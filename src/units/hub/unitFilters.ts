/** What the player reads for the races, and for the jobs; 0 stands for all of them. */
export const RACE_TEXTS = [1, 4, 5, 6, 8, 9, 7].map((n) => `3_embattleHeroSelect${n}`);
export const JOB_TEXTS = [2, 10, 11, 12, 13, 14].map((n) => `3_embattleHeroSelect${n}`);

/** The lists of units hear what was chosen: "setSelectRace" or "setSelectJob", and which. */
export const [RACES, JOBS] = [RACE_TEXTS, JOB_TEXTS].map((texts) => [...texts.keys()]) as [number[], number[]];
