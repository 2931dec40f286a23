/*
 * Switches between a breach panel and an upgrade panel according to whether `Invoke.syncData`
 * holds a breach level. The state stays in that store, and the screen reads it anew at the start,
 * on the breach event and on changes to `heroSyncData`. Starting also loads the link panel once
 * and asks for link rewards, which open a popup of their own when the reply brings some.
 */
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { onUserChange } from '@/player/onUserChange';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { UnlockManager } from '@/player/UnlockManager';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { CLOUD_SYNC } from './cloud/cloudSyncHelper';
import { netSyncDataHelper } from './netSyncDataHelper';
import './slots/syncTarget';
import type { syncLinkReward } from './link/syncLinkReward';

const CLOUD_REDS = [
  Red.CLOUDSYNCGETREDPOINT,
  Red.CLOUDSYNCLINKREDPOINT,
  Red.CLOUDSYNCLEVELREDPOINT,
  Red.CLOUDSYNC_STEP_UP,
];
const FOLDER = 'mainScene/prefabs/syncDataPrefab/';

/** The home of hero sync: the shared level, the link beside it, and the slots over both. */
@component('syncDataPrefab')
export class syncDataPrefab extends FullScreen {
  /** Some openers name a page; there is only this one. */
  setData(_page?: number): void {}

  start(): void {
    AudioMgr.getInstance().playSound('enter_sync');
    Invoke.Event.on(EventKeyEnum.sync_breach_level, this.showPages, this);
    onUserChange(this, ['heroSyncData'], this.showPages);
    this.$ui._btnCloud.$Reminder.refreshReminder(CLOUD_REDS);
    this.showPages();
    Invoke.Loader.loadPrefabSingle(`${FOLDER}syncLink`, this.$ui._link, 'syncLink');
    this.claimRewards();
  }

  onDestroy(): void {
    Invoke.Event.emit(EventKeyEnum.VARKONUPDATE, 'updateResetShowUI');
  }

  /**
   * The breach also unlocks the link, so the lock goes in the same pass as the breach panel: with
   * `breachLevel` 0, `_breach` and `_linkLock` show; with 1, only `_upgrade` does. Only the panel
   * being shown is loaded.
   */
  private showPages(): void {
    const { _breach, _upgrade, _linkLock } = this.$ui;
    const isBroken = Invoke.syncData.isBreachLevel();
    _breach.active = !isBroken;
    _upgrade.active = isBroken;
    _linkLock.active = !Invoke.syncData.isUnlockSyncLink();
    if (isBroken) Invoke.Loader.loadPrefabSingle(`${FOLDER}syncUpgrade`, _upgrade, 'syncUpgrade');
    else Invoke.Loader.loadPrefabSingle(`${FOLDER}syncBreachLevel`, _breach, 'syncBreachLevel');
  }

  /**
   * Runs once per opening, without a touch from the player; an empty list of rewards opens
   * nothing.
   */
  private claimRewards(): void {
    netSyncDataHelper.getSyncLinkReward((_reply, rewards) => {
      if (rewards.length > 0) openScreen<syncLinkReward>(`${FOLDER}syncLinkReward`, 'Canvas', rewards);
    });
  }

  _onPagesTouchStart(): void {
    Invoke.Event.emit(EventKeyEnum.syncTarget_ListDown);
  }

  /**
   * The state is asked for again at the touch, so the hint appears only while the breach is still
   * to be made.
   */
  _onLinkLockTouchEnd(): void {
    if (!Invoke.syncData.isUnlockSyncLink()) TooltipText.i18nShow('sync_link_limit');
  }

  _onBtnCloudTouchEnd(): void {
    if (UnlockManager.getInstance().isUnlockOrTip(CLOUD_SYNC))
      openScreen('mainScene/prefabs/cloudSyncPrefab/cloudSyncPrefab', 'TopFullScreen');
  }

  _onBtnHelpTouchEnd(): void {
    openScreen(`${FOLDER}syncLinkHelp`, 'Canvas');
  }
}
