/*
 * Shows one entry of the hub's table and passes touches on to it. Everything on the card follows
 * from the entry and the player's unlocks, so it is updated whenever unlocks are announced.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import '@/player/Unlock';
import { UnlockManager } from '@/player/UnlockManager';
import { DizaView } from '@/ui/screens/DizaView';
import type { PveHubCard } from './hubCards';
import { showRewardHint, showUnlockTip } from './rewardHint';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveForeverItem: pveForeverItem;
  }
}

/** A card of the hub. */
@component('pveForeverItem')
export class pveForeverItem extends DizaView<PveHubCard> {
  /** Battles fought from here open other modes. */
  start(): void {
    Invoke.Event.on(EventKeyEnum.unlock_cfgids, this.updateUI, this);
    super.start();
  }

  protected show({ name, unlockId, red, type }: PveHubCard): void {
    const { _nodeLock, _nodeRed, _labTitle, _itemIcon, _labItem, _labUnlockTip, _spineBgAni } = this.$ui;
    const unlocks = UnlockManager.getInstance();
    // The lock gets the same id that decides below on the tip and the animation, which keeps the
    // three in agreement.
    _nodeLock.$Unlock.resetCfgId(unlockId);
    _nodeRed.$Reminder.refreshReminder(red);
    _labTitle.$i18nLabel.init(name);
    showRewardHint(type, _itemIcon, _labItem);
    const isOpen = unlocks.isUnlockByCfgId(unlockId);
    // An unlocked card passes null, as there is no condition left to tell.
    showUnlockTip(_labUnlockTip, isOpen ? null : unlocks.getI18nUnlockTips(unlockId));
    _spineBgAni.active = isOpen;
  }

  /** The lock lies over a locked card and takes its touches. */
  _onBgTouchEnd(): void {
    // Whether this resumes a battle or opens a screen is up to the entry; a card without data does
    // nothing.
    this.data?.open();
  }
}
