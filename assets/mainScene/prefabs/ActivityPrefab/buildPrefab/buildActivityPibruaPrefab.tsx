/*
 * Lays out the companion draw page in two groups: _nodeSelect0 with a plus sign, and _nodeSelect1
 * with the robot, its name and the draws left.
 */
import { ActivityPage, color, DrawsLeft, font, Image, PoolButtons, PoolExtras, Text, TextButton } from '@kit';
import { buildActivityPibruaPrefab } from '@/economy/draws/activity/buildActivityPibruaPrefab';
import { part, Sprite } from '@/engine';
import { animFloat } from '@/ui/motion/animFloat';

/**
 * The glow keeps its place in both groups: 40 - 130 = -90 under the first node, and -90 directly
 * under the second. animFloat sits on _robot alone, so the glow and the name stay outside it.
 */
export default (
  <ActivityPage title="draws_companions" time="_openTIme" is={buildActivityPibruaPrefab}>
    <node name="_nodeSelect0" width={300} height={300} x={-60} y={40}>
      <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={420} height={130} y={-130} />
      <Image path="kit/iconPlus" tint={color.accent} width={80} height={80} />
    </node>
    <node name="_nodeSelect1">
      <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={420} height={130} x={-60} y={-90} />
      <node name="_robot" width={260} height={260} x={-60} y={50}>
        <Sprite />
        {part(animFloat)}
      </node>
      <Text name="_hero_name2" lan="" size={font.title} bold outline={color.deep} x={-60} y={206} width={300} />
      <DrawsLeft x={312} y={176} />
    </node>
    <TextButton name="_btnSetHero" lan="11_activity234" size={font.small} width={190} height={46} x={-386} y={-28} />
    <PoolExtras />
    <PoolButtons x={248} y={-206} />
  </ActivityPage>
);
