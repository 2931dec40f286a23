/*
 * Shows a track's current step, what the next one gives and costs, and how many cloud levels it
 * still takes, then requests it. The track comes in as the view's data; the rest is read from the
 * store on each draw. The button appears only if there is a next step and the cloud level
 * suffices, while the price is checked on the tap.
 */
import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import { nodes } from '@/ui/screens/nodes';
import { PopupView } from '@/ui/screens/Popup';
import { cloudSyncHelper } from './cloudSyncHelper';
import { TRACKS } from './tracks';

interface Track {
  type: number;
}

const LINES = 2;

/** Takes a track of cloud sync to its next step. */
@component('cloudSyncStepUp')
export class cloudSyncStepUp extends PopupView<Track> {
  protected show({ type }: Track): void {
    const { cloudSyncData: cloud } = Invoke;
    const { _labName, _labStep, _labTip, _costs, _btnUp, _labMax } = this.$ui;
    const step = cloud.getSyncStep(type);
    const isMax = cloud.isMaxStep(type);
    const missing = isMax ? 0 : cloud.getNextStepSyncLev(type);
    _labName.$i18nLabel.init(TRACKS[type - 1].name);
    _labStep.$i18nLabel.init('cloud_step', [step]);
    // `getStepAttr` does not ask for a missing row to be allowed, so it is not called beyond the
    // last step.
    const next = isMax ? undefined : cloud.getStepAttr(type, step + 1);
    // The next step decides which attributes are listed, so one that it newly brings is there
    // already; at the top the current step decides.
    const names = Object.keys(next ?? cloud.getStepAttr(type, step));
    // Zeros fill in what the current step lacks. At step 0 `getStepAttr` returns an empty object,
    // and each line starts from 0.
    const none = Object.fromEntries(names.map((name) => [name, 0]));
    showAttrs(nodes(this.$ui, '_attr', LINES, 1), names, { ...none, ...cloud.getStepAttr(type, step) }, { next });
    _labMax.active = isMax;
    _costs.active = !isMax;
    _btnUp.active = !isMax && missing === 0;
    _btnUp.awaitsRest = true;
    _labTip.active = missing > 0;
    // With cloud level 3 and a `hall_lev` of 5, the text names 2 missing levels.
    if (missing) _labTip.$i18nLabel.init(step ? 'sync_5' : 'sync_4', [missing]);
    showPrice(_costs, cloud.getStepNeed(type));
  }

  _onBtnUpTouchEnd(): void {
    const { type } = this.data!;
    if (itemInfoPrefab.checkCountShow(Invoke.cloudSyncData.getStepNeed(type))) return;
    cloudSyncHelper.stepUp({ type }, () => this.updateUI());
  }
}
