import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { chooseUnits, NeedSlot } from '@/units/growth/NeedSlot';
import type { PickingScreen } from '@/units/growth/starUpPicks';
import type { UnitNeed } from '@/units/star/materials';
import type { AwakeNeed } from './HeroAwakeManager';
import { asksForUnits } from './needs';
import { varkonAwakeHelper } from './varkonAwakeHelper';

const [ENOUGH, SHORT] = [hex('#FFFFFF'), hex('#FF0000')];

/** The screen of the core: it knows whom the units are for, and shows what was picked. */
export interface NeedOwner extends PickingScreen {
  unit: HeroRecord;
  picked(): void;
}

/** Units or items that a core takes. */
@component('varkonAwakeEqpActItem')
export class varkonAwakeEqpActItem extends NeedSlot<AwakeNeed, NeedOwner> {
  protected show(need: AwakeNeed): void {
    const { index: place } = this;
    const core = this.other!;
    if (!asksForUnits(need)) this.showItem({ id: need.id!, num: need.num }, [ENOUGH, SHORT]);
    else {
      const picks = varkonAwakeHelper.picksFor(core, place);
      this.showUnits(need as UnitNeed, picks);
      this.$ui._txt_num.$Label.string = `${picks.length}/${need.num}`;
      this.$ui._txt_num.$Label.color = ENOUGH;
    }
    this.node.$Reminder.refreshReminder(Red.VARKONSELECTEXIT, { condition: need, core, place });
  }

  _onTouchEnd(): void {
    const { data: need, other, index } = this;
    if (!other || !need || !asksForUnits(need)) return;
    const picks = varkonAwakeHelper.picksFor(other, index);
    const elsewhere = varkonAwakeHelper.picksFor(other, index === 0 ? 1 : 0);
    chooseUnits(need as UnitNeed, picks, [other.unit.idAlias, ...elsewhere], (chosen) => {
      varkonAwakeHelper.pick(other, index, chosen);
      if (this.isValid) other.picked();
    });
  }
}
