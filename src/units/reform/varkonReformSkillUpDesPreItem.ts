import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/CardManager';
import { DizaView } from '@/ui/screens/DizaView';
import type { ReformSkillUpRow } from '@/units/growth/reformSkills';

/** What a level of reform does to a skill; the list shares the skill's place. */
@component('varkonReformSkillUpDesPreItem')
export class varkonReformSkillUpDesPreItem extends DizaView<ReformSkillUpRow, number> {
  protected show({ id, lev, desc, value_desc }: ReformSkillUpRow): void {
    const skill = Invoke.Card.GetHeroSkillArryById(id)[this.other ?? 0] ?? 0;
    const name = Invoke.Config.getRowAttr('skill_desc', 'id', skill, 'name') ?? '';
    this.$ui._txt_title.$i18nLabel.init('6_reform_10026', [lev, `<LAN>${name}</LAN>`]);
    this.$ui._txt_des.$i18nLabel.init(desc, value_desc || []);
  }
}
