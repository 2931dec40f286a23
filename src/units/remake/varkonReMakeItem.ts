import { CoinTool } from '@/core/CoinTool';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { SLOT_ENOUGH, SLOT_SHORT } from '../costColors';
import { chooseUnits, NeedSlot } from '../growth/NeedSlot';
import { varkonReMakeHelper } from './varkonReMakeHelper';

/** An item, or with the key of the unit that is remade copies of it. */
export interface RemakeCost {
  id: number;
  num: number;
  star?: number;
  idAlias?: string;
}

/** What a remake takes. */
@component('varkonReMakeItem')
export class varkonReMakeItem extends NeedSlot<RemakeCost> {
  protected show({ id, num, star = 0, idAlias }: RemakeCost): void {
    if (!idAlias) {
      this.showItem({ id, num }, [SLOT_ENOUGH, SLOT_SHORT]);
      return;
    }
    const isEnough = this.showUnits({ id, star, num }, varkonReMakeHelper.getVarkonReMakeRecord());
    this.$ui._txt_num.$i18nLabel.init('6_exskill_10021', [CoinTool.overLength(num)]);
    this.$ui._txt_num.$Label.color = isEnough ? SLOT_ENOUGH : SLOT_SHORT;
  }

  _onTouchEnd(): void {
    const { id, num, star = 0, idAlias } = this.data ?? {};
    if (!id || !num || !idAlias) return;
    chooseUnits({ id, star, num }, varkonReMakeHelper.getVarkonReMakeRecord(), [idAlias], (chosen) => {
      varkonReMakeHelper.setVarkonReMakeRecord(chosen);
      Invoke.Event.emit(EventKeyEnum.REMAKE_SELECTHEROUPDATE);
    });
  }
}
