import { ask } from '@/net/ask';
import type { PvpBattleRecord } from '../records/PvpBattleRecord';

/** Qualifying, a ladder in groups. */
export class pvpQualifyingHelper {
  static getBattleList(done: (records: PvpBattleRecord[]) => void): void {
    ask<{ list?: PvpBattleRecord[] } | undefined>('game.pvpQualifyingHandler.getBattleList', {}, (result) =>
      done(result?.list ?? []),
    );
  }
}
