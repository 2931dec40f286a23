/*
 * Shows the steps of the base as a scrolling list in a dialog, with Step as the cell and Fact as
 * the shared shape of its small left-aligned lines.
 */
import { AttrLine, color, Dialog, font, Line, List, Text } from '@kit';
import type { Color, Piece } from '@/engine';
import { reinforceBaseLvInfo, reinforceBaseLvItem } from '@/fleet/reinforce/base/reinforceBaseLvInfo';

const WIDTH = 800;

const Fact = ({ name, x, y, tint = color.text }: { name: string; x: number; y: number; tint?: Color }): Piece => (
  <Text name={name} lan="" size={font.small} tint={tint} align="left" x={x} y={y} width={400} />
);

const Step = (
  <node name="reinforceBaseLvItem" width={WIDTH} height={150} is={reinforceBaseLvItem}>
    <Text name="_labStep" lan="" bold tint={color.gold} align="left" x={-390} y={50} width={250} />
    <Fact name="_labTop" x={-390} y={20} />
    <Fact name="_labRobots" x={-390} y={-8} />
    <Fact name="_labUnits" x={-390} y={-36} />
    <Text
      name="_labUnlockEmpty"
      lan="reinforce_newSlot"
      size={font.small}
      tint={color.good}
      x={-60}
      y={50}
      width={150}
    />
    {[0, 1, 2].map((i) => (
      <AttrLine name={`_attr${i}`} width={360} height={34} x={210} y={42 - 40 * i} />
    ))}
    <Line name="_line" width={WIDTH - 10} y={-74} />
  </node>
);

export default (
  <Dialog title="reinforce_levels" width={880} height={600} is={reinforceBaseLvInfo}>
    <List name="_scrollview" width={WIDTH} height={470} y={-36} space={154} cell={Step} />
  </Dialog>
);
