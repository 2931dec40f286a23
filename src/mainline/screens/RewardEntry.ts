import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import type { TextParams } from '@/core/i18nLabel';
import { Invoke } from '@/core/services';
import '@/bag/itemIconPrefab';
import { Diza } from '@/ui/screens/Diza';

export interface NextReward {
  reward: ItemAmount | null | undefined;
  title: string;
  /** What is missing, as a text key; nothing once it can be claimed. */
  missing?: readonly [key: string, params: TextParams];
}

/** A button that shows the next of some rewards; it goes with the last one. */
export abstract class RewardEntry extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.notify_updateThreadProgress, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    this.updateUI();
  }

  protected abstract next(): NextReward | null;

  updateUI(): void {
    const next = this.next();
    this.node.active = next !== null;
    if (!next) return;
    const { _itemIconPrefab, _labTitle, _labState, _red } = this.$ui;
    _itemIconPrefab.active = Boolean(next.reward);
    if (next.reward) _itemIconPrefab.$itemIconPrefab.setData({ ...next.reward });
    _labTitle.$i18nLabel.init(next.title);
    _labState.$i18nLabel.init(...(next.missing ?? ['reward_ready', []]));
    _red.active = next.missing === undefined;
  }
}
