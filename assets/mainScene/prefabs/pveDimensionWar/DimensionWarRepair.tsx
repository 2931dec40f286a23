/*
 * Lays out the repair dialog: a grid of units with health bars above the controls. The repair
 * button and `_useLayer`, which shows an item, its count and a use button, take nearly the same
 * place; the layer starts hidden, so showing it calls for hiding the button.
 */
import { Bar, color, Dialog, font, ItemIcon, List, Tag, Text, TextButton, WarUnit } from '@kit';
import { Button, part } from '@/engine';
import { DimensionWarRepair, DimensionWarRepairItem } from '@/modes/pve/dimension_war/DimensionWarRepair';

const COLUMNS = 6;
/**
 * Pitch of the columns: 6 * 172 = 1032, which fits the dialog's 1100.
 */
const SPACE = 172;

/**
 * The number comes after the bar at the same height, so that it is drawn on top of it.
 */
const Unit = (
  <WarUnit name="DimensionWarRepairItem" is={DimensionWarRepairItem}>
    <Bar name="_progressbar" tint={color.good} width={150} height={12} y={-102} />
    <Text name="_num" size={font.tiny} bold outline={color.deep} y={-102} width={140} />
    <Tag name="_imgTry" lan="dimensionWar_try" tint={color.gold} x={44} y={66} active={false} />
  </WarUnit>
);

export default (
  <Dialog title="" width={1100} height={640} is={DimensionWarRepair}>
    <Text name="_labText" lan="" size={font.small} tint={color.soft} y={236} width={980} />
    <List name="_units" width={COLUMNS * SPACE} height={430} space={248} columns={COLUMNS} y={0} cell={Unit} />
    <TextButton name="_btn_repair" lan="dimensionWar_repair" kind="main" y={-270} />
    <node name="_useLayer" width={600} height={70} y={-268} active={false}>
      <node name="_sp" width={60} height={60} x={-190}>
        {part(Button)}
        <ItemIcon size={60} />
      </node>
      <Text lan="dimensionWar_owned" size={font.small} align="right" x={-60} width={90} />
      <Text name="_havaNum" size={font.small} align="left" x={-54} width={90} />
      <TextButton name="_btn_use" lan="dimensionWar_use" kind="main" x={140} />
    </node>
  </Dialog>
);
