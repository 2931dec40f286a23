import { Invoke } from '@/core/services';
import { component, Node } from '@/engine';
import type { ScrollViewE } from '@/ui/list/ScrollViewE';
import { Diza } from '@/ui/screens/Diza';
import type { HalfMonthDay } from './HalfMonthDay';
import './halfMonthItem1';
import './halfMonthItem2';
import { DayMode, DayType, halfMonthGiftHelper, type ListedDay, type Pack } from './halfMonthGiftHelper';

const CHOICE = 'mainScene/prefabs/ActivityPrefab/halfMonthGift/halfMonthItem1';
/** The lengths of a space, a fixed day and one with a choice. */
const [SPACE, FIXED, CHOOSING] = [8, 120, 288];

/** The days of a pack side by side; those with a choice are wider. */
@component('halfMonthGiftPreviewScrollview')
export class halfMonthGiftPreviewScrollview extends Diza {
  private days: readonly ListedDay[] = [];
  private mode = DayMode.live;
  private pack: Pack = 1;

  setData(days: readonly ListedDay[], mode: DayMode, pack: Pack): void {
    [this.days, this.mode, this.pack] = [days, mode, pack];
    if (this.isStarted) this.list.refresh();
  }

  start(): void {
    this.list.setScrollview(() => this.days.length, this.lengthOf, this.fill, this);
    if (this.mode === DayMode.live) this.scrollToDue();
  }

  private scrollToDue(): void {
    const due = this.days.findIndex(({ type, id }) => type > 0 && halfMonthGiftHelper.isClaimable(this.pack, id));
    if (due > 0) this.list.scrollToIndex(due);
  }

  private get list(): ScrollViewE {
    return this.$ui._scrollview.$ScrollViewE;
  }

  private lengthOf(index: number): number {
    const { type, dataType } = this.days[index];
    if (type < 0) return SPACE;
    return dataType === DayType.choice ? CHOOSING : FIXED;
  }

  private fill(index: number, list: ScrollViewE): Node {
    const day = this.days[index];
    const kind = `${day.type}-${day.dataType}`;
    const isFixed = day.type > 0 && day.dataType !== DayType.choice;
    const cell = isFixed ? list.takeCell(kind) : (list.dequeueCell(kind) ?? list.newCell(kind));
    const give = (name: string) => (item: Node) =>
      item.getComponent<HalfMonthDay>(name)!.setData(day, index, this.days, { pack: this.pack, mode: this.mode });
    if (isFixed) give('halfMonthItem2')(cell.children[0]);
    else if (day.type > 0) Invoke.Loader.loadPrefabSingle(CHOICE, cell, 'halfMonthItem1', give('halfMonthItem1'));
    // Lists only use cells again that have something in them.
    else if (cell.children.length === 0) cell.addChild(new Node());
    return cell;
  }
}
