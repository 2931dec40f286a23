/*
 * Puts the three reform panels on one screen, with a toggle group of tabs and the home button in
 * its bar. All panels sit at the same place, so showing more than one at once would overlap them.
 */
import { HomeButton, Screen, Tab } from '@kit';
import { ToggleGroup } from '@/engine';
import { guildReformLabPrefab } from '@/guild/reform_lab/guildReformLabPrefab';
import { Reminder } from '@/player/Reminder';
import { AttributePanel } from './guildReformLabAttrPrefab';
import { AddedPanel } from './guildReformLabSkillAddPrefab';
import { UpgradePanel } from './guildReformLabSkillUpPrefab';

/**
 * Tabs are named 1 to 3, matching the numbers in `_panel1` to `_panel3` and in `reform_tab1` to
 * `reform_tab3`.
 */
const bar = [
  <node name="_tabs" width={560} height={54} y={-36}>
    <ToggleGroup />
    {[1, 2, 3].map((type) => (
      <Tab name={`${type}`} lan={`reform_tab${type}`} x={(type - 2) * 180} width={170} is={Reminder} />
    ))}
  </node>,
  <HomeButton />,
];

export default (
  <Screen title="guild_lab" background="public/img/bg/lab" bar={bar} is={guildReformLabPrefab}>
    <AttributePanel name="_panel1" y={-30} />
    <AddedPanel name="_panel2" y={-30} />
    <UpgradePanel name="_panel3" y={-30} />
  </Screen>
);
