/** The text keys of the races by their ids, from 1. */
export const RACE_NAMES: readonly string[] = ['', '2_10105', '2_10103', '2_10104', '2_10107', '2_10108', '2_10106'];
