import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ask } from '@/net/ask';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import '@/player/bag/itemIconPrefab';
import { showItemPicture } from '@/player/bag/itemPicture';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { unitChanged } from '@/units/unitNews';
import type { HeroRecord } from '../data/HeroRecord';
import { AltarTab } from './AltarTab';
import { freeChances, freeLimit, isFree, rebirthCost, returnsOf } from './rebirth';

interface Centre {
  /** How often the player was served for free. */
  data?: { freeNum: number };
  rewards?: ItemAmount[];
}

/** Takes a unit back to its first level and returns what its levels have cost. */
@component('herAltarRebirth')
export class heroAltarRebirth extends AltarTab {
  protected readonly filter = { star: 0, level: 1, num: 1 };
  private used = 0;

  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview([], 'itemIconPrefab');
    super.start();
  }

  setSelectData(idAlias: string): void {
    ask<Centre | undefined>('game.assemblyCenterHandler.getList', {}, (result) => {
      if (!result || !this.isValid) return;
      this.used = result.data?.freeNum ?? 0;
      super.setSelectData(idAlias);
    });
  }

  protected showUnit(): void {
    super.showUnit();
    const { unit } = this;
    const returns = unit ? returnsOf(unit) : [];
    this.$ui._scrollview.$ScrollViewE.setDatas(returns.map((item) => ({ ...item, isClickShowInfo: true })));
    this.$ui._labEmpty.active = returns.length === 0;
    this.showPrice(unit);
  }

  private showPrice(unit: HeroRecord | null): void {
    const { _labTip, _costLayer, _imgCost, _labCost } = this.$ui;
    _labTip.active = unit !== null && unit.level < freeLimit();
    const left = Math.max(0, freeChances() - this.used);
    _labTip.$i18nLabel.init('4_wish83', [freeLimit(), `${left} / ${freeChances()}`]);
    const cost = unit && !isFree(unit, this.used) ? rebirthCost() : null;
    _costLayer.active = cost !== null;
    if (!cost) return;
    showItemPicture(_imgCost.$Sprite, cost.id, true);
    _labCost.$Label.string = CoinTool.overLength(cost.num);
  }

  _onQureTouchEnd(): void {
    const { unit } = this;
    if (!unit) return;
    const cost = isFree(unit, this.used) ? null : rebirthCost();
    if (cost && !Invoke.Bag.isHaveNeed([cost])) {
      TooltipText.i18nShow('4_wish23');
      return;
    }
    const { idAlias } = unit;
    ask<Centre | undefined>('game.assemblyCenterHandler.reSetHero', { heroId: idAlias }, (result) => {
      if (!result || !this.isValid) return;
      getItems.show({ getItemList: result.rewards });
      Invoke.Event.emit(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, 2, result.data?.freeNum);
      unitChanged(idAlias);
      this.choose(null);
    });
  }
}
