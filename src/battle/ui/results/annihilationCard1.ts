import type { ItemAmount } from '@/bag/ItemAmount';
import { BattleRecordMgr } from '@/battle/BattleRecordMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { openScreen } from '@/ui/screens/openScreen';
import type { battleStatistics } from '../config/battleStatistics';
import { FlipCard } from './FlipCard';
import { GRADES } from './grades';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.ABYSS_END_OPENCARD]: [battleIncId: string];
  }
}

declare module '@/engine/core/node' {
  interface Node {
    readonly $annihilationCard1: annihilationCard1;
  }
}

/** What a battle of the abyss has left. */
interface AbyssCard {
  userReardArr: readonly ItemAmount[];
  /** It has been turned already. */
  bReceive: boolean;
  /** 1 for "B" to 5 for "SSS". */
  scoreLevel: number;
  battleIncId: string;
}

const STATISTICS = 'battleScene/prefabs/battleStatistics';

/** The card of an abyss battle; their list turns it when it is tapped, or all at once. */
@component('annihilationCard1')
export class annihilationCard1 extends FlipCard {
  private data: AbyssCard | null = null;

  setData(card: AbyssCard): void {
    this.data = card;
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private updateUI(): void {
    if (!this.data) return;
    const { bReceive, scoreLevel, userReardArr } = this.data;
    this.showBack(GRADES[scoreLevel]);
    this.$ui._imgCardBack.active = !bReceive;
    this.$ui._imgOtherReward.active = false;
    this.isOpen = bReceive;
    if (bReceive && userReardArr[0]) this.setReward(userReardArr[0]);
  }

  _onBtnClickTouchEnd(): void {
    if (this.data && !this.isOpen) Invoke.Event.emit(EventKeyEnum.ABYSS_END_OPENCARD, this.data.battleIncId);
  }

  openCardReward(): void {
    const reward = this.data?.userReardArr[0];
    if (this.isOpen || !reward) return;
    this.isOpen = true;
    this.setReward(reward);
    this.setAction();
  }

  _onBtnStatisticsTouchEnd(): void {
    BattleRecordMgr.getBattleRecordByUuid(this.data!.battleIncId, '', (_failed, report) => {
      if (report) openScreen<battleStatistics>(STATISTICS, 'Canvas', report);
    });
  }
}
