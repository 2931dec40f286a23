/*
 * Shows the result of raising a group's star, with its skill, the old and new values and a bonus
 * line, inside the kit's staged result.
 */
import { color, font, Image, Rich, StagedResult, Text } from '@kit';
import { Sprite } from '@/engine';
import { collectCPUpStarSucc } from '@/units/collections/room/collectCPUpStarSucc';

/**
 * The old value starts at -170 and the arrow at -110, which leaves 60 for its text.
 */
export default (
  <StagedResult title="collect_groupRisen" height={300} is={collectCPUpStarSucc}>
    <Text name="_labGroup" lan="" size={font.head} bold tint={color.gold} y={104} width={800} />
    <node name="_icon" width={110} height={110} x={-250} y={-14}>
      <Sprite />
    </node>
    <Text name="_labSkill" lan="" size={font.head} bold align="left" x={-170} y={34} width={400} />
    <Text name="_labOld" bold tint={color.soft} align="left" x={-170} y={-4} />
    <Image name="_imgNext" path="kit/iconNext" tint={color.accent} width={20} height={20} x={-100} y={-4} />
    <Text name="_labNew" bold tint={color.good} align="left" x={-80} y={-4} />
    <Rich name="_labBonus" align="left" x={-170} y={-44} width={520} />
  </StagedResult>
);
