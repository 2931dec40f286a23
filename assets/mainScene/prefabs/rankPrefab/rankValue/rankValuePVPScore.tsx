import { color, font, Image, Text } from '@kit';
import { rankValuePVPScore } from '@/rankings/rankValuePVPScore';

export default (
  <node width={236} height={32} is={rankValuePVPScore}>
    <Image path="kit/iconPower" tint={color.gold} width={24} height={24} x={-48} />
    <Text name="_labPoints" lan="" size={font.small} bold tint={color.gold} align="left" x={-30} width={120} />
  </node>
);
