import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { PassColumn } from './PassColumn';
import { familyOf, isHeadedByLevel, MAIN_LINE } from './passFamilies';
import type { PassSlot } from './passModel';
import { warOrderHelper } from './warOrderHelper';

/** A level of a pass: its base reward and its advanced ones. */
@component('warOrderItemPrefab')
export class warOrderItemPrefab extends PassColumn<PassSlot> {
  protected show(slot: PassSlot): void {
    const { line, itemType, itemType1 } = slot;
    this.$ui._labLevel.$Label.string = labelOf(slot);
    this.showRewards([
      { reward: line.reward_0[0], state: itemType },
      { reward: line.reward_1[0], state: itemType1 },
      { reward: line.reward_1[1], state: itemType1 },
    ]);
  }

  protected claim(place: number): void {
    const { id, level } = this.data!;
    warOrderHelper.receive({ warMakesId: id, rewardType: place === 0 ? 0 : 1, level }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      Invoke.Event.emit(EventKeyEnum.UPDATE_WARORDER);
    });
  }
}

/** What it takes to get there: a stage of the main line, experience, or for the other passes just the level. */
function labelOf({ id, level, line }: PassSlot): string {
  if (isHeadedByLevel(id)) return `${level}`;
  const stage = familyOf(id) === MAIN_LINE && Invoke.mainLineData.GetChapterLev(line.needed_exp);
  return stage ? stage.join('-') : `${line.needed_exp}`;
}
