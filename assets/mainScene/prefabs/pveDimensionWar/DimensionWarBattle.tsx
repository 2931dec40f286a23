/*
 * Lays out the dialog before a battle, with the enemy team above its rewards. `_btnFight` and
 * `_labFar` share the place at the bottom, and neither starts hidden, so choosing one is left to
 * the component.
 */
import { color, Dialog, font, ItemList, TeamUnits, Text, TextButton } from '@kit';
import { DimensionWarBattle } from '@/modes/pve/dimension_war/DimensionWarBattle';

export default (
  <Dialog title="dimensionWar_battle" width={640} height={500} is={DimensionWarBattle}>
    <Text name="_labNode" lan="" size={font.head} bold tint={color.gold} y={158} width={500} />
    <TeamUnits name="_units" width={440} y={92} />
    <Text lan="dimensionWar_rewards" size={font.small} tint={color.soft} y={20} width={300} />
    <ItemList name="_rewards" columns={4} lines={1} size={88} y={-48} />
    <TextButton name="_btnFight" lan="rift_fight" kind="main" width={220} y={-180} />
    <Text name="_labFar" lan="dimensionWar_far" size={font.small} tint={color.soft} y={-180} width={400} />
  </Dialog>
);
