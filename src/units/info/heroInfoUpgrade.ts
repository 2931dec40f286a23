import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { LevelPanel } from '@/units/level/LevelPanel';

declare module '@/engine/core/node' {
  interface Node {
    readonly $heroInfoUpgrade: heroInfoUpgrade;
  }
}

/** The way to a unit's next level on its information screen, which shows what grows with it. */
@component('heroInfoUpgrade')
export class heroInfoUpgrade extends LevelPanel {
  protected readonly enough = hex('#FFFFFF');
  protected readonly leadsToSync = false;

  start(): void {
    super.start();
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATEDATAPREFAB);
  }

  updateUI(): void {
    if (!this.selectHeroInfo || !this.isStarted) return;
    this.updateUpLevTouch();
    this.refreshReminderHandler();
  }

  protected showGain(): void {}

  protected wordCost(owned: number, need: number): string {
    return `${CoinTool.overLength(owned)}/${super.wordCost(owned, need)}`;
  }

  /** Where to get the first item stands behind its icon; of the second one the player only reads. */
  protected canPay(): boolean {
    const [first] = this.need;
    if (!first || Invoke.Bag.getPropertyCount(first.id) < first.num || Invoke.Bag.isHaveNeed(this.need)) {
      return super.canPay();
    }
    TooltipText.i18nShow('1_cardChipCompound_10022');
    return false;
  }
}
