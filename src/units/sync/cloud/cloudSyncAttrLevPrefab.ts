import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import './cloudSyncData';
import type { cloudSyncStepUp } from './cloudSyncStepUp';
import { CLOUD, CLOUD_PICTURES, TRACKS } from './tracks';

/** A track of cloud sync with the step that it has reached; a tap leads to the next one. */
@component('cloudSyncAttrLevPrefab')
export class cloudSyncAttrLevPrefab extends DizaView<number> {
  protected show(type: number): void {
    const { cloudSyncData: cloud, Loader, PropertyMgr } = Invoke;
    const { _imgIcon, _imgLock, _imgLevel, _labLevel, _labGain, _labTip } = this.$ui;
    const step = cloud.getSyncStep(type);
    const missing = cloud.isMaxStep(type) ? 0 : cloud.getNextStepSyncLev(type);
    Loader.loadSpriteFrame(`${CLOUD_PICTURES}img_sync_${TRACKS[type - 1].picture}`, _imgIcon.$Sprite);
    _imgLock.active = step === 0;
    _imgLevel.active = step > 0;
    _labLevel.$Label.string = `Lv.${step}`;
    _labGain.$Label.string = Object.entries(cloud.getStepAttr(type, step))
      .map(([name, value]) => `+${PropertyMgr.getDatasByAttrRate(name, value)}`)
      .join(' ');
    _labTip.active = missing > 0;
    if (missing) _labTip.$i18nLabel.init(step ? 'sync_5' : 'sync_4', [missing]);
    this.node.$Reminder.refreshReminder(Red.CLOUDSYNC_STEP_UP, type);
  }

  _onTouchEnd(): void {
    openScreen<cloudSyncStepUp>(`${CLOUD}cloudSyncStepUp`, 'Canvas', { type: this.data! });
  }
}
