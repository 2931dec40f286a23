import { component } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import type { DizaView } from '@/ui/screens/DizaView';
import { FullScreen } from '@/ui/screens/FullScreen';
import { useTabs } from '@/ui/widgets/tabs';
import './guildReformLabAttrPrefab';
import './guildReformLabSkillAddPrefab';
import './guildReformLabSkillUpPrefab';
import { ReformType } from './reformRules';

const PANELS = {
  guildReformLabAttrPrefab: ReformType.attributes,
  guildReformLabSkillAddPrefab: ReformType.added,
  guildReformLabSkillUpPrefab: ReformType.upgrades,
};

/** Where members learn the reforms that their units carry. */
@component('guildReformLabPrefab')
export class guildReformLabPrefab extends FullScreen {
  start(): void {
    const reds = { 1: Red.GUILDLABREFORMBYTYPEATTR, 3: Red.GUILDLABREFORMBYTYPESKILLUP };
    for (const [tab, red] of Object.entries(reds))
      this.$ui._tabs.getChildByName(tab)!.getComponent(Reminder)!.refreshReminder(red);
    for (const [name, type] of Object.entries(PANELS))
      this.$ui[`_panel${type}`].getComponent<DizaView<ReformType>>(name)!.setData(type);
    useTabs(this.$ui._tabs, '1', (name) => {
      for (const type of Object.values(PANELS)) this.$ui[`_panel${type}`].active = `${type}` === name;
    });
  }
}
