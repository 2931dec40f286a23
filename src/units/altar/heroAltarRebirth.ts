import { explained } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemIconPrefab';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { AltarTab } from './AltarTab';
import { askUsedChances, giveRebirth, returnsOf } from './rebirth';
import { showRebirthPrice } from './showRebirthPrice';

/** Takes a unit back to its first level and returns what its levels have cost. */
@component('herAltarRebirth')
export class heroAltarRebirth extends AltarTab {
  protected readonly filter = { star: 0, level: 1, num: 1 };
  private used = 0;

  start(): void {
    const served = (_: number, used = this.used): void => {
      this.used = used;
    };
    Invoke.Event.on(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, served, this);
    super.start();
  }

  setSelectData(idAlias: string): void {
    askUntilKnown(this, (answered) =>
      askUsedChances((used) => {
        if (!answered()) return;
        this.used = used;
        super.setSelectData(idAlias);
      }),
    );
  }

  protected showUnit(): void {
    super.showUnit();
    const { unit } = this;
    const returns = unit ? returnsOf(unit) : [];
    this.$ui._scrollview.$ScrollViewE.setDatas(explained(returns));
    this.$ui._labEmpty.active = unit !== null && returns.length === 0;
    showRebirthPrice(this.$ui, unit, this.used);
  }

  _onQureTouchEnd(): void {
    if (this.unit) giveRebirth(this.unit, this.used);
  }
}
