/*
 * Shows the cloud level, its power, its attributes and a panel for each track, and opens the
 * popups for level, links and energy. `start` ties the red dots to their buttons and subscribes
 * before the first draw. From then on two events and changes of the `cloudSyncData` user data call
 * `updateUI`, which reads everything afresh from the store, so no state is kept here.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { onUserChange } from '@/player/onUserChange';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { cloudSyncAttrLevPrefab } from './cloudSyncAttrLevPrefab';
import { LINKED } from './cloudSyncData';
import { CLOUD, TRACKS } from './tracks';

/** The home of cloud sync, which strengthens all units: its level, its three tracks, and the ways to the rest. */
@component('cloudSyncPrefab')
export class cloudSyncPrefab extends FullScreen {
  start(): void {
    const { _btnLevel, _btnLink, _btnEnergy } = this.$ui;
    // The rules behind these three dots are registered in `cloudSyncHelper`.
    _btnLevel.$Reminder.refreshReminder(Red.CLOUDSYNCLEVELREDPOINT);
    _btnLink.$Reminder.refreshReminder(Red.CLOUDSYNCLINKREDPOINT);
    _btnEnergy.$Reminder.refreshReminder(Red.CLOUDSYNCGETREDPOINT);
    Invoke.Event.on(EventKeyEnum.CLOUDSYNCEVENT, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.CLOUDSYNCLEVEVENT, this.updateUI, this);
    onUserChange(this, ['cloudSyncData'], this.updateUI);
    this.updateUI();
  }

  @isComponentValid()
  protected updateUI(): void {
    const { cloudSyncData: cloud } = Invoke;
    this.$ui._labLevel.$Label.string = `Lv.${cloud.getSyncLevel()}`;
    // Each attribute's value is multiplied by its `scoreEquip`, and only the sum is rounded: 100
    // at a score of 0.5 and 10 at 2.04 make 70.4, shown as 70.
    this.$ui._labPower.$Label.string = `${cloud.getSyncLevAttrPower()}`;
    // These are the attributes of the level and the links; what the steps of the tracks give is
    // not in them.
    showAttrs(nodes(this.$ui, '_attr', LINKED.length, 1), LINKED, cloud.getLevelAttr(), { sign: '+' });
    // Track types count from 1 and indexes from 0, so the first panel gets type 1. This holds
    // while `TRACKS` lists its types in that order.
    for (const [i, node] of nodes(this.$ui, '_track', TRACKS.length, 1).entries())
      node.getComponent(cloudSyncAttrLevPrefab)!.setData(i + 1);
  }

  _onBtnLevelTouchEnd(): void {
    openScreen(`${CLOUD}cloudSyncLevelUp`, 'Canvas');
  }

  _onBtnLinkTouchEnd(): void {
    openScreen(`${CLOUD}cloudSyncAttrPrefab`, 'Canvas');
  }

  _onBtnEnergyTouchEnd(): void {
    openScreen(`${CLOUD}cloudSyncEnergyPrefab`, 'Canvas');
  }

  _onBtnHelpTouchEnd(): void {
    Help.show({ strTitle: 'cloud_title', isI18nTitle: true, strText: 'cloud_help', isI18nText: true });
  }
}
