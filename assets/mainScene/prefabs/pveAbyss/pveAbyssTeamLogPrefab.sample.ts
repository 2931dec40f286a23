/*
 * Fills the team log preview with one entry of type 1 and two battles, one won and one lost.
 */
import { giving, sample } from '../../../../tools/preview/sample';

const HOUR = 3_600_000;
/**
 * Read once, so the gaps between the entries are exact.
 */
const now = Date.now();

export default sample(
  giving({
    logMap: {
      a: { type: 1, nickname: 'Kestrel', timeStamp: now - 3 * HOUR },
      b: { type: 4, difficulty: 2, bWin: true, battleUuid: 'a1', timeStamp: now - HOUR },
      c: { type: 4, difficulty: 3, bWin: false, battleUuid: 'a2', timeStamp: now },
    },
  }),
);
