/*
 * Lays out the dialog before a hunt fight: a picture with a race badge, two lines of effects, the
 * rewards, a skip checkbox and the fight button.
 */
import { CheckBox, color, Dialog, Frame, font, Image, ItemList, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { huntFightPrefab } from '@/modes/challenge/hunt/huntFightPrefab';

/**
 * Both arrows are the same icon: scaleY -1 turns the first one to point up, for what is added, in
 * the bad colour, while the second points down, for what is reduced, in the good one. The race
 * badge overlaps the lower right corner of the picture.
 */
export default (
  <Dialog title="" width={700} height={470} close="_btnCancel" is={huntFightPrefab}>
    <Frame look="row" width={620} height={150} y={92}>
      <node name="_imgIcon" width={110} height={110} x={-236}>
        <Sprite />
      </node>
      <node name="_imgRace" width={44} height={44} x={-190} y={-40}>
        <Sprite />
      </node>
      <Image path="kit/iconDown" tint={color.bad} width={22} height={22} scaleY={-1} x={-138} y={28} />
      <Text name="_txtAdd" lan="" size={font.small} tint={color.bad} align="left" x={-118} y={28} width={410} />
      <Image path="kit/iconDown" tint={color.good} width={22} height={22} x={-138} y={-28} />
      <Text name="_txtReduce" lan="" size={font.small} tint={color.good} align="left" x={-118} y={-28} width={410} />
    </Frame>
    <Text lan="hunt_rewards" size={font.small} tint={color.soft} align="left" x={-306} y={-6} width={300} />
    <ItemList name="_rewards" columns={6} lines={1} size={84} y={-68} />
    <CheckBox name="_toggle" lan="hunt_skip" x={-290} y={-180} />
    <TextButton name="_btnFight" kind="main" lan="hunt_fight" width={220} y={-180} />
  </Dialog>
);
