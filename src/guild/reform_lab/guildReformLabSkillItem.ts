import { component } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { ReformRow } from '@/units/bonuses/refit';
import { ReformSkillView } from './ReformSkillView';
import { levelOfGroup } from './reformRules';

declare module '@/engine/core/node' {
  interface Node {
    readonly $guildReformLabSkillItem: guildReformLabSkillItem;
  }
}

/** A group of reform skills at the level that the player has; a red dot says when it can be raised. */
@component('guildReformLabSkillItem')
export class guildReformLabSkillItem extends ReformSkillView {
  protected show(row: ReformRow): void {
    this.showSkill(row, levelOfGroup(row.group));
    this.node.getComponent(Reminder)!.refreshReminder(Red.GUILDLABREFORMBYTYPESINGLE, row.skill_id);
  }
}
