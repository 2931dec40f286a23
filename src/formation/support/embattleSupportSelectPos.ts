import { component } from '@/engine';
import { RobotSlot } from '@/fleet/reinforce/RobotSlot';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import { SUPPORT_REDS } from '../supportSlots';

/** A support slot of the current queue. */
@component('embattleSupportSelectPos')
export class embattleSupportSelectPos extends RobotSlot<{ cbExchange(): void }> {
  protected get red(): [type: (typeof SUPPORT_REDS)[number]] {
    return [SUPPORT_REDS[this.index]];
  }

  protected exchange(robots: (number | null)[]): void {
    CurEmbattleMgr.setCurBattleData_reinforceIdList(CurEmbattleMgr.getCurEmbattleQueueId(), robots);
    this.other?.cbExchange();
  }
}
