/*
 * Lists the player's qualifying battles by giving the shared record classes their request, scene,
 * combat and rank.
 */
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { BattleRecordRow } from '../records/BattleRecordRow';
import { BattleRecords } from '../records/BattleRecords';
import type { PvpBattleSide } from '../records/PvpBattleRecord';
import { pvpQualifyingHelper } from './pvpQualifyingHelper';

/** The player's battles in qualifying. */
@component('pvpQualifyingRecord')
export class pvpQualifyingRecord extends BattleRecords {
  /**
   * The method is handed over without its class, which works because getBattleList doesn't use
   * this.
   */
  protected readonly lists = [{ node: '_scrollviewVs', request: pvpQualifyingHelper.getBattleList }];
}

@component('pvpQualifyingRecordItem')
export class pvpQualifyingRecordItem extends BattleRecordRow {
  protected readonly scene = BATTLE_SCENE.PVP_QUALIFYING;

  protected combatOf({ combatArr }: PvpBattleSide): number | undefined {
    // The first figure alone is used; without the array the result is undefined.
    return combatArr?.[0];
  }

  protected rankOf({ rank }: PvpBattleSide): number | undefined {
    return rank;
  }
}
