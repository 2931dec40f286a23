/*
 * Shows a small skill tip above a full-screen touch blocker.
 */
import { color, Fill, Frame, font, Rich, Text } from '@kit';
import { BlockInput } from '@/engine';
import { reinforceSkillTipPrefab } from '@/fleet/reinforce/list/reinforceSkillTipPrefab';

/**
 * The box is raised by 80 and is 130 high, so its lower edge lies 15 above the centre of _content
 * and leaves that point uncovered.
 */
export default (
  <node width={1280} height={720} is={reinforceSkillTipPrefab}>
    <Fill />
    <node name="_mask" width={1280} height={720}>
      <Fill />
      <BlockInput />
    </node>
    <node name="_content" width={360} height={130}>
      <Frame look="window" width={360} height={130} y={80}>
        <Text name="_str" lan="" bold tint={color.gold} y={36} width={320} />
        <Rich name="_desc" size={font.small} width={320} y={-14} />
      </Frame>
    </node>
  </node>
);
