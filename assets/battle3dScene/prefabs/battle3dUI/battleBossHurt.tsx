/*
 * Shows the boss's bars with progress and reward, pinned 100 below the top of the screen.
 */
import { BossBars, BossBuffs, color, font, Image, Text } from '@kit';
import { battleBossHurt } from '@/battle/ui/effects/battleBossHurt';
import { UIOpacity, Widget } from '@/engine';

/**
 * The reward stands outside the bar: at x 214 its icon begins at 192, just past the edge at 190.
 */
export default (
  <node width={380} height={66} is={battleBossHurt}>
    <UIOpacity />
    <Widget top={100} centerX={0} />
    <BossBars>
      <Text name="_labHpProgross" size={font.tiny} bold outline={color.deep} x={-12} y={-2} />
      <Image name="_rewardIcon" path="$bundleRes/public/itemIcon/gift_new" width={44} height={44} x={214} />
      <Text name="_labRewardNum" text="x0" size={font.small} bold outline={color.deep} x={214} y={-24} />
    </BossBars>
    <BossBuffs y={-58} />
  </node>
);
