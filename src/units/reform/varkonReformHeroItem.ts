import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { cardHelper } from '@/units/data/cardHelper';
import type { Expend, ExpendType } from '@/units/growth/reformMaterials';
import { chooseUnits, NeedSlot } from '../growth/NeedSlot';
import type { UnitNeed } from '../star/materials';
import { hear } from '../unitNews';

interface ReformNeed {
  kind: ExpendType;
  expend: Expend;
  type: number;
  /** The unit that the type opens to. */
  idAlias: string;
  /** Hears whether all that it takes is chosen. */
  chosen(hasMaterials: boolean): void;
}

const unitNeed = ({ kind, expend: [wanted, star, num] }: ReformNeed): UnitNeed =>
  kind === 1 ? { id: wanted, star, num } : { camp: Number(wanted) || 0, star, num };

/** The units that open a type of reform. */
@component('varkonReformHeroItem')
export class varkonReformHeroItem extends NeedSlot<ReformNeed> {
  start(): void {
    hear(EventKeyEnum.VARKONREFORMUPDATE, this, { updateReformInfo: () => this.updateUI() });
    super.start();
  }

  protected show(data: ReformNeed): void {
    const picks = cardHelper.getVarkonReformRecord(data.type);
    const need = unitNeed(data);
    const isEnough = this.showUnits(need, picks);
    this.$ui._txt_num.$i18nLabel.init('6_reform_10030', [picks.length, need.num]);
    data.chosen(isEnough);
  }

  _onTouchEnd(): void {
    const { data } = this;
    if (!data) return;
    const { kind, expend, type, idAlias } = data;
    if (cardHelper.GetHeroReformNeedHeros(kind, expend, idAlias).length === 0) {
      TooltipText.i18nShow('6_reform_10047');
      return;
    }
    // What was chosen for other types has another use.
    const taken = [1, 2, 3].flatMap((other) => (other === type ? [] : cardHelper.getVarkonReformRecord(other)));
    chooseUnits(unitNeed(data), cardHelper.getVarkonReformRecord(type), [idAlias, ...taken], (chosen) => {
      cardHelper.setVarkonReformRecord(type, chosen);
      Invoke.Event.emit(EventKeyEnum.VARKONREFORMUPDATE, 'updateReformInfo');
    });
  }
}
