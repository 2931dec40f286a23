/*
 * Lists the player's units with the health each has left, and offers what the mode and the place
 * allow. setData stores the mode and hands the rest to the base, which redraws only once the
 * pop-up has started; start draws it the first time. A repair at a node ends through finish, while
 * the item is spent through a question and powerUp. A tapped row doesn't act on the pop-up but
 * emits DimensionWarInfo with its unit, which the map screen answers.
 */
import type { ItemAmount } from '@/bag/ItemAmount';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { EmbattleHeroInfo } from '@/formation/EmbattleHeroInfo';
import { asToastPrefab } from '@/player/asToastPrefab';
import { GrayTool } from '@/ui/effects/GrayTool';
import { DizaView } from '@/ui/screens/DizaView';
import { levelOf } from '@/units/data/heroGrowth';
import { whenUnitsChange } from '@/units/unitNews';
import { DimensionWarHelper } from './DimensionWarHelper';
import { NodePopup } from './NodePopup';
import { showUnitCard } from './unitCard';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.DimensionWarInfo]: [unit: EmbattleHeroInfo];
  }
}

/** What it restores: damaged units, destroyed ones, or with an item all of them. */
export enum RepairMode {
  damaged,
  destroyed,
  item,
}

/**
 * The mode is the index into this list, so its rows must keep the order of RepairMode.
 */
const TEXTS = [
  ['2_10214', '7_dimensionWar9'],
  ['2_10215', '7_dimensionWar6'],
  ['2_10220', '7_dimensionWar5'],
] as const;

/** Those come first that the place is for, then the strongest. */
export function sortForRepair(units: readonly EmbattleHeroInfo[], mode: RepairMode): EmbattleHeroInfo[] {
  // A lower number comes first. For damaged units a destroyed one counts as 2, behind even a whole
  // one at 1: the rates 0.5, 1, 0 and 0.2 are sorted as 0.2, 0.5, 1, 0.
  const need = ({ hpRate }: EmbattleHeroInfo): number => {
    if (mode === RepairMode.item) return 0;
    return mode === RepairMode.damaged && hpRate <= 0 ? 2 : Math.max(0, hpRate);
  };
  // The copy keeps the caller's list in its order, since sort works in place. Each later
  // comparison counts only where all before it give 0.
  return [...units].sort(
    (a, b) =>
      need(a) - need(b) ||
      levelOf(b) - levelOf(a) ||
      b.star - a.star ||
      a.race - b.race ||
      a.id - b.id ||
      b.combat - a.combat,
  );
}

/** Shows how damaged the units are, where something can be done about that. */
@component('DimensionWarRepair')
export class DimensionWarRepair extends NodePopup {
  private mode = RepairMode.damaged;
  private destroyed?: () => void;

  start(): void {
    whenUnitsChange(this, this.updateUI);
    super.start();
  }

  setData(mode: RepairMode, row: number, movable: boolean): void {
    this.mode = mode;
    this.give(row, movable);
  }

  /**
   * A later call replaces the callback; onDestroy runs the one stored last.
   */
  setCbDestroy(destroyed: () => void): void {
    this.destroyed = destroyed;
  }

  onDestroy(): void {
    this.destroyed?.();
  }

  private get item(): ItemAmount {
    const [item] = Invoke.Config.getRowAttr('dimensionWar_config', 'name', 'planes_forever_rock_itemid', 'value') ?? [];
    return item as ItemAmount;
  }

  protected updateUI(): void {
    const { _lblTitle, _labText, _btn_repair, _btn_use, _useLayer, _havaNum, _units, _itemIconPrefab } = this.$ui;
    const [title, text] = TEXTS[this.mode];
    const byItem = this.mode === RepairMode.item;
    _lblTitle.$i18nLabel.init(title);
    _labText.$i18nLabel.init(text);
    // Reaching the node matters only to the repair button. The item can be used from anywhere, so
    // its layer depends on the mode alone.
    _btn_repair.active = !byItem && this.movable;
    _useLayer.active = byItem;
    if (byItem) {
      _havaNum.$Label.string = `${Invoke.Bag.getPropertyCount(this.item.id)} )`;
      _itemIconPrefab.$itemIconPrefab.setData({ ...this.item });
    }
    const units = sortForRepair(DimensionWarHelper.getHeroList(false), this.mode);
    _units.$ScrollViewE.setScrollviewDatas(units);
    // Nobody pays for restoring what is whole.
    GrayTool.enableButton(
      _btn_use,
      units.some(({ hpRate }) => hpRate < 1),
    );
  }

  _onBtn_repairTouchEnd(): void {
    this.finish();
  }

  _onBtn_useTouchEnd(): void {
    // A truthy answer ends the tap here, before the question is asked.
    if (itemInfoPrefab.checkCountShow([this.item])) return;
    // Nothing is spent until the player confirms. The reply may come after the pop-up has closed,
    // hence the check of isValid before redrawing.
    asToastPrefab.show('7_dimensionWar8', [], { left: true }, () =>
      DimensionWarHelper.powerUp({}, () => this.isValid && this.updateUI()),
    );
  }

  _onSpTouchEnd(): void {
    itemInfoPrefab.show({ id: this.item.id, idAlias: '' });
  }
}

/** A unit and what is left of it. */
@component('DimensionWarRepairItem')
export class DimensionWarRepairItem extends DizaView<EmbattleHeroInfo> {
  protected show(unit: EmbattleHeroInfo): void {
    const { hpRate, c_isTry = false } = unit;
    const { _imgTry, _progressbar, _num } = this.$ui;
    showUnitCard(this.$ui, unit, hpRate <= 0);
    _imgTry.active = c_isTry;
    _progressbar.$ProgressBar.progress = Math.max(0, hpRate);
    // Rounding down keeps slight damage visible: a rate of 0.999 reads 99%, not 100%.
    _num.$Label.string = `${Math.floor(100 * Math.max(0, hpRate))}%`;
  }

  _onBtnTouchEnd(): void {
    Invoke.Event.emit(EventKeyEnum.DimensionWarInfo, this.data!);
  }
}
