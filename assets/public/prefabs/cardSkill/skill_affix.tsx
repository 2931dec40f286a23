import { color, Frame, font, Rich, Text } from '@kit';
import { skill_affix } from '@/units/skills/skill_affix';

const WIDTH = 500;
const top = { anchorY: 1 };

export default (
  <node name="skill_affix" width={WIDTH} height={60} {...top} is={skill_affix}>
    <Frame name="_bg" look="row" width={WIDTH} height={60} {...top} />
    <Text name="_labName" lan="" size={font.small} bold tint={color.accent} align="left" x={14 - WIDTH / 2} y={-18} />
    <Rich
      name="_labDesc"
      size={font.tiny}
      tint={color.soft}
      align="left"
      width={WIDTH - 28}
      x={14 - WIDTH / 2}
      {...top}
      y={-30}
    />
  </node>
);
