/*
 * Lays out the assembling game: a 3D stage for the unit, a touch area of 860 by 600 for moving
 * parts and a panel with eight slots and the time. `LittleGame` gives the shell, and the component
 * receives the node of the slot item to fill the slots with.
 */
import { color, Frame, font, Image, Text, UnitStudio } from '@kit';
import { nodesOf, type Piece, part } from '@/engine';
import { assemble3d } from '@/mainline/events/assemble/assemble3d';
import { LittleGame } from '../mainLinePrefab/littleGamePrefab/decipherPrefab';
import slotItem from './assemble3dSelectItem';

const SLOT = { width: 124, height: 124 };
const GAP = 10;
/**
 * The index serves twice: it ends the node name, `_rootSelect_0` to `_rootSelect_7`, and it sets
 * the place in the grid.
 */
const SLOTS = [0, 1, 2, 3, 4, 5, 6, 7];

/** The unit that is put together, `x` units of its world left of the middle. */
export const UnitStage = ({ x }: { x: number }): Piece => (
  <space name="_world">
    <UnitStudio x={x} y={0.95} z={4.6} />
    <space name="_turntable">
      <node rotationX={-90} scaleX={0.004} scaleY={0.004}>
        <Image path="kit/ring" tint={{ ...color.accent, a: 120 }} width={400} height={400} />
      </node>
    </space>
    <space name="_rootHero3dModel">
      <space name="_rootShape" />
      <space name="_rootSuccParts" />
    </space>
    <space name="_rootMoveParts" />
  </space>
);

/**
 * Slots run two to a row from the top left, 134 apart. Slot 0 lands at x -67 and y 201; slot 5 has
 * column 1 and row 2, so it lands at x 67 and y -67. The top row ends at 239 on the screen, which
 * leaves room for the time at 261.
 */
export default (
  <LittleGame is={part(assemble3d, { slotItem: nodesOf(slotItem)[0] })}>
    <node name="_nodeTouchMove" width={860} height={600} x={-170} y={-20} />
    <UnitStage x={0.75} />
    <Frame look="panel" width={290} height={610} x={448} y={-20} />
    <node x={448} y={-24}>
      {SLOTS.map((slot) => (
        <Frame
          name={`_rootSelect_${slot}`}
          look="field"
          {...SLOT}
          x={((slot % 2) - 0.5) * (SLOT.width + GAP)}
          y={(1.5 - Math.floor(slot / 2)) * (SLOT.height + GAP)}
        />
      ))}
    </node>
    <Text name="_lblTime" size={font.title} bold tint={color.gold} outline={color.deep} x={448} y={261} width={160} />
  </LittleGame>
);
