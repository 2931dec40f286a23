import { type AskedRecords, askRecords } from '../records/askRecords';

/** Qualifying, a ladder in groups. */
export class pvpQualifyingHelper {
  static getBattleList(answered: AskedRecords): void {
    askRecords('game.pvpQualifyingHandler.getBattleList', answered);
  }
}
