import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { SLOT_ENOUGH, SLOT_SHORT } from '../costColors';
import { chooseUnits, NeedSlot } from '../growth/NeedSlot';
import type { UnitNeed } from '../star/materials';
import { type ExCost, pickTypeOf, takesUnits } from './exNeeds';

const PLAIN = hex('#ffffff');

/** Lets the player choose the units that a step costs. */
export function chooseExUnits(cost: UnitNeed): void {
  const type = pickTypeOf(cost);
  const { varkonExData, Event } = Invoke;
  const taken = varkonExData.getVarkonExRecord(type === 0 ? 1 : 0);
  chooseUnits(cost, varkonExData.getVarkonExRecord(type), taken, (chosen) => {
    varkonExData.setVarkonExRecord(type, chosen);
    Event.emit(EventKeyEnum.EXSKILLREFRESH, 'updateResourcesExUp');
  });
}

/** What a step of an extra skill costs. */
@component('varkonExUpHeroItem')
export class varkonExUpHeroItem extends NeedSlot<ExCost, { exId: number }> {
  protected show(cost: ExCost): void {
    const isPaid = takesUnits(cost) ? this.showPicks(cost) : this.showItem(cost, [SLOT_ENOUGH, SLOT_SHORT]);
    if (!isPaid && takesUnits(cost)) this.node.$Reminder.refreshReminder(Red.ExSkillCanUpgradeItems, this.other?.exId);
    else this.node.$Reminder.removeReminder();
  }

  private showPicks(cost: UnitNeed): boolean {
    const picks = Invoke.varkonExData.getVarkonExRecord(pickTypeOf(cost));
    this.$ui._txt_num.$i18nLabel.init('6_exskill_10006', [picks.length, cost.num]);
    this.$ui._txt_num.$Label.color = PLAIN;
    return this.showUnits(cost, picks);
  }

  _onTouchEnd(): void {
    if (this.data && takesUnits(this.data)) chooseExUnits(this.data);
  }
}
