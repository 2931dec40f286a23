import { getItems } from '@/bag/getItems';
import { explained, type ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node, TOGGLED } from '@/engine';
import { ask } from '@/net/ask';
import '@/bag/itemIconPrefab';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '../data/HeroRecord';
import { SELECTED, unitChanged } from '../unitNews';
import { isAutoDisassembling, setAutoDisassembling } from './autoDisassembling';
import { refundOf } from './refund';

declare module '@/core/EventManager' {
  interface EventArgs {
    /** How the unit was taken back; after a rebirth with the chances that were used. */
    [EventKeyEnum.ASSEMBLING_REDUCTION_TAG]: [kind: number, usedChances?: number];
  }
}

/** What the assembly centre tells with `ASSEMBLING_DISASSEMBLE_NUM`. */
export interface Selection {
  /** Another one may lie beneath it. */
  centre: Node;
  data: readonly HeroRecord[];
  /** How many can be taken apart at once. */
  persentAll: number;
}

/** Beside the units of the assembly centre: what the selected ones give, and the button that takes them apart. */
@component('asDisassemblePrefab')
export class asDisassemblePrefab extends Diza {
  private units: readonly HeroRecord[] = [];

  start(): void {
    const follow = (selection: Selection): void => {
      if (this.node.isInside(selection.centre)) this.init(selection);
    };
    this.$ui._toggle.$Toggle.isChecked = isAutoDisassembling();
    this.$ui._toggle.on(TOGGLED, () => setAutoDisassembling(this.$ui._toggle.$Toggle.isChecked));
    Invoke.Event.on(EventKeyEnum.ASSEMBLING_DISASSEMBLE_NUM, follow, this);
  }

  init({ data, persentAll }: Selection): void {
    this.units = data;
    const refund = refundOf(data);
    this.$ui._lableSel.$i18nLabel.init('4_wish79', [`${data.length} / ${persentAll}`]);
    this.$ui._scrollviewLeft.$ScrollViewE.setDatas(explained(refund));
    this.$ui._labEmpty.active = refund.length === 0;
  }

  _onUpLevelTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.ASSEMBLING_ONEKEY_SELECT);
  }

  _onUpOneLevelTouchEnd(): void {
    if (this.units.length === 0) {
      TooltipText.i18nShow('4_wish73');
      return;
    }
    const heroIds = this.units.map(({ idAlias }) => idAlias);
    ask<{ rewards?: ItemAmount[] }>('game.assemblyCenterHandler.resolveHero', { heroIds }, (result) => {
      getItems.show({ getItemList: result?.rewards });
      Invoke.Event.emit(EventKeyEnum.ASSEMBLING_REDUCTION_TAG, 1);
      unitChanged(SELECTED);
    });
  }
}
