import type { ItemAmount } from '@/bag/ItemAmount';
import type { Node } from '@/engine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { SlotState } from './passModel';

export interface PassReward {
  reward: ItemAmount | undefined;
  state: SlotState;
}

/**
 * The base of what shows a level or a day of a pass: up to three rewards below each other, of which the first stands
 * apart. A tap claims what can be claimed, and explains the others. The kit has their look as `PassLevel`.
 */
export abstract class PassColumn<T, Info = unknown> extends DizaView<T, Info> {
  private rewards: readonly PassReward[] = [];

  /** The place of the reward from the top. */
  protected abstract claim(place: number): void;

  protected showRewards(rewards: readonly PassReward[]): void {
    this.rewards = rewards;
    const { _item, _noItem, _btn, _btn1, _btn2, _pair } = this.$ui;
    _item.active = rewards.some(({ state }) => state !== SlotState.closed);
    _noItem.active = !_item.active;
    for (const [place, node] of [_btn, _btn1, _btn2].entries()) fill(node, rewards[place]);
    // A single one stands in the middle of the two places.
    _btn1.y = _btn2.active ? _pair.height / 4 : 0;
  }

  private tap(place: number): void {
    const { reward, state } = this.rewards[place];
    if (state === SlotState.claimable) this.claim(place);
    else itemInfoPrefab.show({ id: reward!.id, idAlias: '' });
  }

  _onBtnTouchEnd(): void {
    this.tap(0);
  }

  _onBtn1TouchEnd(): void {
    this.tap(1);
  }

  _onBtn2TouchEnd(): void {
    this.tap(2);
  }
}

function fill(node: Node, { reward, state }: PassReward = { reward: undefined, state: SlotState.closed }): void {
  node.active = reward !== undefined;
  if (!reward) return;
  node.getChildByName('_itemIconPrefab')!.$itemIconPrefab.setData({ ...reward });
  node.getChildByName('claimed')!.active = state === SlotState.claimed;
  node.getChildByName('dot')!.active = state === SlotState.claimable;
}
