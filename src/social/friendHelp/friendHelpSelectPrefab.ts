import { component } from '@/engine';
import type { HeroRecord } from '@/units/data/HeroRecord';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { friendHelpData } from '@/units/data/friendHelpData';
import { whenUnitsChange } from '@/units/unitNews';
import { friendHelpNet } from './friendHelpNet';

const MOST_OFFERS = 3;

/** Chooses own units to offer to friends. */
@component('friendHelpSelectPrefab')
export class friendHelpSelectPrefab extends Popup {
  private readonly chosen = new Set<string>();

  start(): void {
    whenUnitsChange(this, this.updateUI);
    this.updateUI();
  }

  protected updateUI(): void {
    const units = friendHelpData.getLeaseSelectHeroList();
    for (const key of this.chosen) if (!units.some(({ idAlias }) => idAlias === key)) this.chosen.delete(key);
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(units, this);
  }

  isChosen(idAlias: string): boolean {
    return this.chosen.has(idAlias);
  }

  flip(idAlias: string): void {
    const { chosen } = this;
    if (friendHelpData.getIsLeasedByIdAlias(idAlias)) return;
    if (!chosen.delete(idAlias)) {
      if (friendHelpData.getSelfLeasedNum() + chosen.size >= MOST_OFFERS) {
        TooltipText.i18nShow('9_friendhelp_24');
        return;
      }
      chosen.add(idAlias);
    }
    this.updateUI();
  }

  _onBtnLeaseTouchEnd(): void {
    if (this.chosen.size === 0) TooltipText.i18nShow('9_friendhelp_17');
    else friendHelpNet.selectHeroList([...this.chosen], () => this.isValid && this.node.destroy());
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }
}

/** An own unit that can be offered. */
@component('friendHelpSelectItemPrefab')
export class friendHelpSelectItemPrefab extends DizaView<HeroRecord, friendHelpSelectPrefab> {
  protected show({ idAlias, id: heroId, level, syncLevel, star }: HeroRecord): void {
    const { _itemIconPrefab, _leaseTag, _itemSelect } = this.$ui;
    const offered = friendHelpData.getSelfLeasedDataByIdAlias(idAlias);
    const unit = offered ?? { heroId, level, syncLevel, star };
    _itemIconPrefab.$itemIconPrefab.setData(friendHelpData.formatDataForItemIconPrefab(unit));
    _leaseTag.active = offered !== null;
    _itemSelect.active = this.other!.isChosen(idAlias);
  }

  _onTouchEnd(): void {
    this.other!.flip(this.data!.idAlias);
  }
}
