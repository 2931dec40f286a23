import { component, hex } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { chooseUnits, NeedSlot } from '@/units/growth/NeedSlot';
import type { UnitNeed } from '@/units/star/materials';
import type { AwakeNeed } from './HeroAwakeManager';
import { kindOf, picksFor } from './needs';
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
    if (kindOf(need) === 'items') this.showItem({ id: need.id!, num: need.num }, [ENOUGH, SHORT]);
    else {
      const picks = picksFor(need);
      this.showUnits(need as UnitNeed, picks);
      this.$ui._txt_num.$Label.string = `${picks.length}/${need.num}`;
      this.$ui._txt_num.$Label.color = ENOUGH;
    }
    const idAlias = this.other?.unit.idAlias;
    if (idAlias) this.node.$Reminder.refreshReminder(Red.VARKONSELECTEXIT, { condition: need, idAlias });
  }

  _onTouchEnd(): void {
    const { data: need, other } = this;
    const kind = need && kindOf(need);
    if (!other || !kind || kind === 'items') return;
    const others =
      kind === 'units' ? varkonAwakeHelper.getHeroCampByIdAliasArr() : varkonAwakeHelper.getHeroIdByIdAliasArr();
    chooseUnits(need as UnitNeed, picksFor(need), [other.unit.idAlias, ...others], (chosen) => {
      varkonAwakeHelper.pick(kind, chosen);
      if (this.isValid) other.picked();
    });
  }
}
