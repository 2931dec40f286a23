/*
 * Lays out the full-screen form for naming a new role: a text field, a dice button for a random
 * name and a confirm button, with input blocked from what lies underneath.
 */
import { Background, color, Fill, Frame, font, IconButton, Input, Text, TextButton } from '@kit';
import { createNamePrefab } from '@/app/login/createNamePrefab';
import { BlockInput } from '@/engine';
import { PaidOnce } from '@/ui/screens/PaidOnce';

/**
 * The field ends at 176 and the dice starts at 186. The field takes at most 12 characters.
 */
export default (
  <node width={1280} height={720} is={createNamePrefab}>
    <Fill />
    <PaidOnce />
    <BlockInput />
    <Background path="public/img/bg/hangar" />
    <Frame look="window" width={620} height={360}>
      <Text lan="1_createName_1" size={font.title} bold y={120} width={540} />
      <Text lan="1_createName_3" size={font.small} tint={color.soft} y={76} width={540} />
      <Input
        name="_editBox"
        hint="1_createName_4"
        maxLength={12}
        size={font.head}
        width={420}
        height={64}
        x={-34}
        y={0}
      />
      <IconButton name="_btnRandNick" icon="iconDice" width={64} height={64} x={218} />
      <TextButton name="_btnConfirm" lan="3_common2" kind="main" size={font.head} width={260} height={64} y={-112} />
    </Frame>
  </node>
);
