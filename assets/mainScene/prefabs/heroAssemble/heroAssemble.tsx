/*
 * Lays out the assembly game, with the unit stage in the middle, three part slots on either side,
 * and the timer and auto button in the centre line.
 */
import { color, Frame, font, Text, TextButton } from '@kit';
import { nodesOf, part, World } from '@/engine';
import { heroAssemble } from '@/modes/challenge/minigames/heroAssemble';
import { PartSlot } from '@/modes/challenge/minigames/PartSlot';
import { UnitStage } from '../assemble3d/assemble3d';
import { LittleGame } from '../mainLinePrefab/littleGamePrefab/decipherPrefab';

const SLOT = { width: 150, height: 150 };
const GAP = 20;
/**
 * Slots 0 to 2 fill the left column from the top and 3 to 5 the right. Slot 4 gives 1 - 4 % 3 = 0,
 * so it stands in the middle row at y -30, with its neighbours 170 above and below.
 */
const SLOTS = [0, 1, 2, 3, 4, 5];

/**
 * A template that is handed to heroAssemble as slotItem and not placed in the scene here; nodesOf
 * returns a list, of which the first node is taken.
 */
const [slotItem] = nodesOf(
  <node name="slot" {...SLOT} is={PartSlot}>
    <Frame name="_itemBg0" look="field" {...SLOT} />
    <Frame name="_itemBg1" look="row" tint={color.accent} {...SLOT} />
    <space name="_root3dPart" scaleX={1.3} scaleY={1.3} scaleZ={1.3}>
      <World />
    </space>
  </node>,
);

export default (
  <LittleGame title="heroAssemble_title" desc="heroAssemble_desc" is={part(heroAssemble, { slotItem })}>
    <UnitStage x={0} />
    {SLOTS.map((slot) => (
      <Frame
        name={`_rootSelect_${slot}`}
        look="field"
        {...SLOT}
        x={slot < 3 ? -450 : 450}
        y={(1 - (slot % 3)) * (SLOT.height + GAP) - 30}
      />
    ))}
    <node name="_nodeTouchMove" width={1280} height={560} y={-20} />
    <Text name="_lblTime" size={font.title} bold tint={color.gold} outline={color.deep} y={310} width={160} />
    <TextButton name="_btnAuto" lan="heroAssemble_auto" width={220} y={-316} />
  </LittleGame>
);
