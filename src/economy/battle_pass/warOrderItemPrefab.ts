import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { getItems } from '@/player/bag/getItems';
import type { ItemAmount } from '@/player/bag/ItemAmount';
import '@/player/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/player/bag/itemInfoPrefab';
import { DizaView } from '@/ui/DizaView';
import { familyOf, MAIN_LINE, TASK_PASSES } from './passFamilies';
import { type PassModel, type PassSlot, SlotState } from './passModel';
import { warOrderHelper } from './warOrderHelper';

/** A level of a pass: its base reward and its advanced ones, which a tap claims or explains. */
@component('warOrderItemPrefab')
export class warOrderItemPrefab extends DizaView<PassSlot, PassModel> {
  protected show(slot: PassSlot): void {
    const { _labLevel, _item, _noItem, _btn, _btn1, _btn2, _pair } = this.$ui;
    const { line, itemType, itemType1 } = slot;
    const isReached = itemType !== SlotState.closed || itemType1 !== SlotState.closed;
    _item.active = isReached;
    _noItem.active = !isReached;
    _labLevel.$Label.string = labelOf(slot);
    showReward(_btn, line.reward_0[0], itemType);
    showReward(_btn1, line.reward_1[0], itemType1);
    showReward(_btn2, line.reward_1[1], itemType1);
    // A single reward stands in the middle of the two places.
    _btn1.y = line.reward_1.length === 1 ? 0 : _pair.height / 4;
  }

  private claim(rewardType: 0 | 1, place = 0): void {
    const { id, level, line, itemType, itemType1 } = this.data!;
    const [state, rewards] = rewardType === 0 ? [itemType, line.reward_0] : [itemType1, line.reward_1];
    if (state !== SlotState.claimable) {
      itemInfoPrefab.show({ id: rewards[place]!.id, idAlias: '' });
      return;
    }
    warOrderHelper.receive({ warMakesId: id, rewardType, level }, ({ result }) => {
      getItems.show({ getItemList: result?.rewards });
      Invoke.Event.emit(EventKeyEnum.UPDATE_WARORDER);
    });
  }

  _onBtnTouchEnd(): void {
    this.claim(0);
  }

  _onBtn1TouchEnd(): void {
    this.claim(1);
  }

  _onBtn2TouchEnd(): void {
    this.claim(1, 1);
  }
}

/** What it takes to get there: a stage of the main line, experience, or for the other passes just the level. */
function labelOf({ id, level, line }: PassSlot): string {
  const family = familyOf(id);
  if (family in TASK_PASSES) return `${level}`;
  const stage = family === MAIN_LINE && Invoke.Config.getRowInfo('principal_chapter', 'id', line.needed_exp, true);
  return stage ? `${stage.chapter}-${stage.lev}` : `${line.needed_exp}`;
}

function showReward(place: Node, reward: ItemAmount | undefined, state: SlotState): void {
  place.active = reward !== undefined;
  if (!reward) return;
  place.getChildByName('_itemIconPrefab')!.$itemIconPrefab.setData({ ...reward });
  place.getChildByName('claimed')!.active = state === SlotState.claimed;
  place.getChildByName('dot')!.active = state === SlotState.claimable;
}
