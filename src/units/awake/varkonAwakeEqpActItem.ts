import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { chooseUnits, NeedSlot } from '@/units/growth/NeedSlot';
import type { UnitNeed } from '@/units/star/materials';
import type { AwakeNeed } from './HeroAwakeManager';
import { asksForUnits } from './needs';
import { varkonAwakeHelper } from './varkonAwakeHelper';

const [ENOUGH, SHORT] = [hex('#FFFFFF'), hex('#FF0000')];

/** Whom the units are for, and who shows what was picked. */
export interface NeedOwner {
  unit: HeroRecord;
  picked(): void;
}

/** Units or items that a core takes. */
@component('varkonAwakeEqpActItem')
export class varkonAwakeEqpActItem extends NeedSlot<AwakeNeed, NeedOwner> {
  protected show(need: AwakeNeed): void {
    if (!asksForUnits(need)) this.showItem({ id: need.id!, num: need.num }, [ENOUGH, SHORT]);
    else {
      const picks = varkonAwakeHelper.picksFor(this.index);
      this.showUnits(need as UnitNeed, picks);
      this.$ui._txt_num.$Label.string = `${picks.length}/${need.num}`;
      this.$ui._txt_num.$Label.color = ENOUGH;
    }
    const idAlias = this.other?.unit.idAlias;
    if (idAlias) this.node.$Reminder.refreshReminder(Red.VARKONSELECTEXIT, { condition: need, place: this.index });
  }

  _onTouchEnd(): void {
    const { data: need, other, index } = this;
    if (!other || !need || !asksForUnits(need)) return;
    const picks = varkonAwakeHelper.picksFor(index);
    const elsewhere = varkonAwakeHelper.picksFor(index === 0 ? 1 : 0);
    chooseUnits(need as UnitNeed, picks, [other.unit.idAlias, ...elsewhere], (chosen) => {
      varkonAwakeHelper.pick(index, chosen);
      if (this.isValid) other.picked();
    });
  }
}
