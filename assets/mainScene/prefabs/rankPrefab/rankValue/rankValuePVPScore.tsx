/*
 * Shows a single line of points, 236 by 32, for rankValuePVPScore to set.
 */
import { color, font, Text } from '@kit';
import { rankValuePVPScore } from '@/rankings/rankValuePVPScore';

export default (
  <node width={236} height={32} is={rankValuePVPScore}>
    <Text name="_labPoints" lan="" size={font.small} bold tint={color.gold} width={236} />
  </node>
);
