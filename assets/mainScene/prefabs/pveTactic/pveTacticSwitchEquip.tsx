/*
 * Lays out a screen for reordering gear, with three queue tabs above a list of places. Each row
 * shows the unit's icon, a mirrored arrow and the lender's icon, followed by buttons for moving up
 * and down. pveTacticSwitchEquip sits on the screen and pveTacticSwitchEquipItem on each row.
 */
import { color, Frame, font, IconButton, Image, ItemIcon, List, Screen, Tab, Text } from '@kit';
import { ToggleGroup } from '@/engine';
import { pveTacticSwitchEquip, pveTacticSwitchEquipItem } from '@/modes/pve/tactic/pveTacticSwitchEquip';

/**
 * With the gap of 8 a row takes 102, so the list's 510 shows exactly five places.
 */
const ROW = { width: 700, height: 94 } as const;
/**
 * Each entry yields both the tab's node name and its text key: `queue1` becomes `_queue1` and
 * `tactic_queue1`. Renaming one changes both.
 */
const QUEUES = ['queue1', 'queue2', 'queue3'];

/**
 * Both buttons use the same down icon; a `scaleY` of -1 turns it over for `_btnUp`.
 */
const Place = (
  <Frame name="pveTacticSwitchEquipItem" look="row" {...ROW} is={pveTacticSwitchEquipItem}>
    <Text name="_labPlace" bold tint={color.soft} x={-310} width={40} />
    <ItemIcon name="_unit" size={78} x={-210} />
    <Image path="kit/iconNext" tint={color.accent} width={34} height={34} x={-100} scaleX={-1} />
    <ItemIcon name="_lender" size={78} x={10} />
    <IconButton name="_btnUp" icon="iconDown" width={46} height={46} x={234} scaleY={-1} />
    <IconButton name="_btnDown" icon="iconDown" width={46} height={46} x={298} />
  </Frame>
);

/**
 * Subtracting 1 from the index centres the tabs at -170, 0 and 170; a fourth queue would need
 * another offset.
 */
export default (
  <Screen title="tactic_gear" background="public/img/bg/hangar" is={pveTacticSwitchEquip}>
    <node name="_tabs" width={520} height={54} y={250}>
      <ToggleGroup />
      {QUEUES.map((name, i) => (
        <Tab name={`_${name}`} lan={`tactic_${name}`} x={(i - 1) * 170} />
      ))}
    </node>
    <Text lan="tactic_gearHint" size={font.small} tint={color.soft} y={204} width={700} />
    <List name="_places" width={ROW.width} height={510} y={-72} space={ROW.height + 8} cell={Place} />
  </Screen>
);
