import { Backdrop, color, Fill, Frame, font, Rich, Text } from '@kit';
import { BlockInput, Sprite } from '@/engine';
import { passiveSkillDesc } from '@/units/skills/passiveSkillDesc';

export default (
  <node width={1280} height={720} is={passiveSkillDesc}>
    <Fill />
    <Backdrop name="_mask" />
    <Frame look="window" width={520} height={280}>
      <BlockInput />
      <Frame look="slotBack" border={20} width={104} height={104} x={-180} y={66}>
        <node name="_icon" width={92} height={92}>
          <Sprite />
        </node>
      </Frame>
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-112} y={86} width={330} />
      <Text name="_labType" lan="" size={font.small} tint={color.accent} align="left" x={-112} y={50} />
      <Rich name="_labDesc" size={font.body} width={460} y={-54} />
    </Frame>
  </node>
);
