import type { ItemAmount } from '@/bag/ItemAmount';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { SLOT_ENOUGH, SLOT_SHORT } from '../costColors';
import { chooseUnits, NeedSlot } from '../growth/NeedSlot';
import type { UnitNeed } from '../star/materials';
import { type ExCost, pickTypeOf } from './exNeeds';

const PLAIN = hex('#ffffff');

/** Lets the player choose the units that a step costs. */
export function chooseExUnits(cost: ExCost): void {
  const type = pickTypeOf(cost);
  if (type === null) return;
  const { varkonExData, Event } = Invoke;
  const taken = varkonExData.getVarkonExRecord(type === 0 ? 1 : 0);
  chooseUnits(cost as UnitNeed, varkonExData.getVarkonExRecord(type), taken, (chosen) => {
    varkonExData.setVarkonExRecord(type, chosen);
    Event.emit(EventKeyEnum.EXSKILLREFRESH, 'updateResourcesExUp');
  });
}

/** What a step of an extra skill costs. */
@component('varkonExUpHeroItem')
export class varkonExUpHeroItem extends NeedSlot<ExCost, { exId: number }> {
  protected show(cost: ExCost): void {
    const type = pickTypeOf(cost);
    const isPaid =
      type === null ? this.showItem(cost as ItemAmount, [SLOT_ENOUGH, SLOT_SHORT]) : this.showPicks(cost, type);
    if (!isPaid && type !== null) this.node.$Reminder.refreshReminder(Red.ExSkillCanUpgradeItems, this.other?.exId);
    else this.node.$Reminder.removeReminder();
  }

  private showPicks(cost: ExCost, type: 0 | 1): boolean {
    const picks = Invoke.varkonExData.getVarkonExRecord(type);
    this.$ui._txt_num.$i18nLabel.init('6_exskill_10006', [picks.length, cost.num]);
    this.$ui._txt_num.$Label.color = PLAIN;
    return this.showUnits(cost as UnitNeed, picks);
  }

  _onTouchEnd(): void {
    if (this.data) chooseExUnits(this.data);
  }
}
