import { showGains } from '@/bag/amountStrip';
import { sumCosts } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Popup } from '@/ui/screens/Popup';
import { unitChanged } from '@/units/unitNews';
import './HeroAwakeManager';
import { varkonAwakeHelper } from './varkonAwakeHelper';

/** Takes a core of exclusive equipment back to level 0; what its levels have cost comes back. */
@component('varkonAwakeResetPrefab')
export class varkonAwakeResetPrefab extends Popup {
  private idAlias = '';
  private type = 1;
  private done?: () => void;

  setData(idAlias: string, type: number, done?: () => void): void {
    [this.idAlias, this.type, this.done] = [idAlias, type, done];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  protected updateUI(): void {
    const unit = Invoke.heroData.getDataByIdAlias(this.idAlias);
    if (!unit) return;
    Invoke.heroData.setDefineProperty(unit);
    const level = unit.exclusiveMap?.[this.type]?.strongLevel ?? 0;
    const paid = Invoke.Config.getRowInfos('exclusiveUpgrade', 'type', this.type).filter(({ grade }) => grade <= level);
    this.$ui._txt_core.$i18nLabel.init('varkonAwake_reset', [`<LAN>varkonAwake_core${this.type}</LAN>`, level]);
    showGains(this.$ui._returned, sumCosts(paid.map(({ need }) => need)));
  }

  _onBtn_resetTouchEnd(): void {
    const { idAlias, type, done } = this;
    varkonAwakeHelper.heroExclusiveReset({ idAlias, type }, () => {
      if (this.isValid) this.node.destroy();
      done?.();
      unitChanged(idAlias);
    });
  }

  _onBtn_cancelTouchEnd(): void {
    this.node.destroy();
  }
}
