import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { ChipRow } from '@/units/gear/chipData';
import '@/bag/itemIconPrefab';
import type { ItemAmount } from '@/bag/ItemAmount';
import type { ItemIconOptions } from '@/bag/ItemIconOptions';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import '@/player/Reminder';
import { ReminderProfessionType } from '@/player/ReminderProfessionType';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import '@/ui/widgets/starsMaxPrefab';
import { unitChanged } from '@/units/unitNews';
import { cardChipHelper } from '../cardChipHelper';
import { chipPower, showChipName } from '../chipAttributes';
import { chipRowOf } from '../chipIconPrefab';
import { growthOf } from './chipAttrGrowth';
import type { chipUpStarSucc } from './chipUpStarSucc';
import { skillSlots } from './skillSlots';

declare module '@/engine/core/node' {
  interface Node {
    readonly $chipDevelop: chipDevelop;
  }
}

const RESULT = 'mainScene/prefabs/CardDetails/cardChip/chipUpStarSucc';
const [ENOUGH, SHORT] = ['#48D835', '#FE0000'];

/** A chip that grows by stars: what it gives, its skills, and what the next star takes. */
@component('chipDevelop')
export class chipDevelop extends FullView<{ idAlias: string }> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.change_bag_chipList, this.updateUI, this);
    // The next star costs more, and lies beneath the result of the last one.
    this.$ui._btnUpStar.awaitsRest = true;
    super.start();
  }

  private get chip() {
    return Invoke.chipData.getDataByIdAlias(this.data!.idAlias);
  }

  private get next(): ChipRow | null {
    const { chip } = this;
    const next = chip && Invoke.Chip.GetItemNextLevId(chip.id);
    return next ? chipRowOf(next) : null;
  }

  private get cost(): readonly ItemAmount[] {
    return this.next?.star_need || [];
  }

  protected show(): void {
    const { chip, next } = this;
    const row = chip && chipRowOf(chip.id);
    if (!row) return;
    const { _labName, _labPower, _chipIconPrefab, _attrs, _skills } = this.$ui;
    showChipName(_labName, row.id);
    _labPower.$Label.string = `${chipPower(row.id)}`;
    _chipIconPrefab.$chipIconPrefab.setItemId(row.id);
    _attrs.$ScrollViewE.setScrollviewDatas(growthOf(row.id, next?.id ?? 0));
    _skills.$ScrollViewE.setScrollviewDatas(skillSlots(chip, row));
    this.showSteps(row, next);
    this.showCost(row, next);
  }

  /** From what to what: the unformed chip becomes another, which then gets stars. */
  private showSteps(row: ChipRow, next: ChipRow | null): void {
    const { _nameFrom, _nameTo, _starsFrom, _starsTo, _arrow, _labMax, _stars } = this.$ui;
    const hasStars = row.star > 0;
    const max = row.star_max || row.star;
    const isTop = hasStars && (row.star >= max || !next);
    for (const name of [_nameFrom, _nameTo]) name.active = !hasStars;
    for (const stars of [_stars, _starsFrom]) stars.active = hasStars;
    _starsTo.active = hasStars && !isTop;
    _arrow.active = !isTop;
    _labMax.active = isTop;
    if (hasStars) {
      for (const stars of [_stars, _starsFrom]) stars.$starsMaxPrefab.setData({ star: row.star, max });
      _starsTo.$starsMaxPrefab.setData({ star: row.star + 1, max });
      _starsFrom.x = isTop ? 0 : -_starsTo.x;
    } else {
      showChipName(_nameFrom, row.id);
      if (next) showChipName(_nameTo, next.id);
    }
  }

  private showCost(row: ChipRow, next: ChipRow | null): void {
    const { _upStar, _labCost, _btnUpStar, _labUpStar, _costs } = this.$ui;
    const isFirst = row.star === 0;
    _upStar.active = next !== null && (isFirst || row.star < (row.star_max || 0));
    if (!_upStar.active) return;
    _labCost.$i18nLabel.init(isFirst ? '5_chip_10' : '5_chip_12');
    _labUpStar.$i18nLabel.init(isFirst ? '5_chip_11' : '5_chip_13');
    _costs.$ScrollViewE.setScrollviewDatas(this.cost.map(costIcon));
    _btnUpStar.$Reminder.refreshReminder(ReminderProfessionType.chipDevelopUpStar, this.data!.idAlias);
  }

  _onBtnUpStarTouchEnd(): void {
    const { chip, next } = this;
    if (!chip || !next || itemInfoPrefab.checkCountShow(this.cost)) return;
    const { idAlias, id: oldId, toHeroIdAlias } = chip;
    cardChipHelper.starUpgrade(idAlias, () => {
      if (toHeroIdAlias) unitChanged(toHeroIdAlias);
      if (this.isValid) openScreen<chipUpStarSucc>(RESULT, 'Canvas', { idAlias, oldId });
    });
  }
}

function costIcon({ id, num }: ItemAmount): ItemIconOptions {
  const owned = Invoke.Bag.getPropertyCount(id);
  return {
    id,
    strCost: `${CoinTool.overLength(owned)}/${CoinTool.overLength(num)}`,
    colorCost: owned >= num ? ENOUGH : SHORT,
    isClickShowInfo: true,
  };
}
