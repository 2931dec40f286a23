import { showPrice } from '@/bag/amountStrip';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { component, touchInput } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { pilotHelper } from '../pilot/pilotHelper';
import { type DriverRef, recordOf } from './DriverRef';
import { showLearnt } from './showLearnt';

/** Lets a driver study: what he learns is shown beside what he knows, and the player chooses whether to keep it. */
@component('pilotStudyPrefab')
export class pilotStudyPrefab extends DizaView<DriverRef> {
  protected show(driver: DriverRef): void {
    const { learnAttr, tempLearnAttr } = recordOf(driver) ?? {};
    showLearnt(this.$ui, learnAttr, 'Now');
    showLearnt(this.$ui, tempLearnAttr, 'New');
    const hasNew = Boolean(tempLearnAttr?.length);
    this.$ui._btnSave.active = hasNew;
    this.$ui._labEmpty.active = !hasNew;
    showPrice(this.$ui._costs, pilotHelper.studyCost());
  }

  _onBtnLearnTouchEnd(): void {
    const { idAlias } = this.data ?? {};
    if (!idAlias || itemInfoPrefab.checkCountShow(pilotHelper.studyCost())) return;
    pilotHelper.learn({ driverIdAlias: idAlias }, () => {
      this.updateUI();
      touchInput.holdBack(this.$ui._btnLearn);
    });
  }

  _onBtnSaveTouchEnd(): void {
    const { idAlias } = this.data ?? {};
    if (idAlias) pilotHelper.saveLearn({ driverIdAlias: idAlias }, () => this.updateUI());
  }
}
