import { AttrLine, color, font, Image, Result, Rich, Stars } from '@kit';
import { revStudyStarSuccPrefab } from '@/fleet/artifacts/revStudyStarSuccPrefab';

export default (
  <Result title="revStudy_starred" height={340} is={revStudyStarSuccPrefab}>
    <Stars name="_starsPrefab" size={30} x={-180} y={120} />
    <Image path="kit/iconNext" tint={color.accent} width={30} height={30} y={120} />
    <Stars name="_starsPrefab1" size={30} x={180} y={120} />
    <AttrLine name="_attr1" grows width={600} y={64} />
    <AttrLine name="_attr2" grows width={600} y={18} />
    <Rich name="_txt_desc" size={font.small} tint={color.soft} anchorY={1} x={-160} y={-14} width={280} />
    <Rich name="_txt_descNext" size={font.small} anchorY={1} x={160} y={-14} width={280} />
  </Result>
);
