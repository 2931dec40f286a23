/*
 * Shows a unit's buffs in a dialog as a scrolling list, where battle3dBuffListItem fills each cell
 * with icon, name, turns and description.
 */
import { BuffLook, color, Dialog, font, Line, List, Text } from '@kit';
import { battle3dBuffList } from '@/battle/ui/hud/battle3dBuffList';
import { battle3dBuffListItem } from '@/battle/ui/hud/battle3dBuffListItem';

const WIDTH = 520;
const TEXT = 430;
/**
 * -520 / 2 + 72 = -188, which leaves room for the icon at -222. The turns end at LEFT + TEXT =
 * 242, 18 short of the row's edge at 260.
 */
const LEFT = -WIDTH / 2 + 72;

/** What it says begins at the top of its cell, which is as high as that needs. */
const row = (
  <node name="battle3dBuffListItem" width={WIDTH} height={72} is={battle3dBuffListItem}>
    <node name="_content">
      <Line width={WIDTH} />
      <BuffLook x={-WIDTH / 2 + 38} y={-34} />
      <Text name="_labName" lan="" size={font.body} bold align="left" width={260} x={LEFT} y={-20} />
      <Text
        name="_labTurn"
        lan=""
        size={font.small}
        tint={color.accent}
        align="right"
        width={150}
        x={LEFT + TEXT}
        y={-20}
      />
      <Text
        name="_labDesc"
        lan=""
        size={font.small}
        tint={color.soft}
        align="left"
        verticalAlign="top"
        overflow="resizeHeight"
        width={TEXT}
        anchorY={1}
        x={LEFT}
        y={-36}
      />
    </node>
  </node>
);

/**
 * The spacing of 72 equals the row's least height, so five of the lowest rows take 360 of the 370
 * in view.
 */
export default (
  <Dialog title="battle_buffs" width={600} height={480} closable={false} is={battle3dBuffList}>
    <List name="_list" width={WIDTH} height={370} y={-30} space={72} cell={row} />
  </Dialog>
);
