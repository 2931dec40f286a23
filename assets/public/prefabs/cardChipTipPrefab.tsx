import { Backdrop, ChipSkill, color, Fill, Frame, font, Rich, Text } from '@kit';
import { BlockInput } from '@/engine';
import { cardChipTipPrefab } from '@/units/chips/cardChipTipPrefab';

export default (
  <node width={1280} height={720} is={cardChipTipPrefab}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame name="_box" look="window" width={480} height={250}>
      <BlockInput />
      <ChipSkill width={96} height={96} x={-166} y={54} />
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-102} y={76} width={310} />
      <Text name="_labCd" lan="" size={font.small} tint={color.accent} align="left" x={-102} y={40} />
      <Rich name="_labDesc" size={font.body} width={430} y={-54} />
    </Frame>
  </node>
);
