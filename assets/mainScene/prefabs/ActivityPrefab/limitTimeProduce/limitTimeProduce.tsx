/*
 * Shows rewards in front of a soft glow, six to a line.
 */
import { ActivityPage, color, Image, List } from '@kit';
import { limitTimeProduce } from '@/activities/general/limitTimeUnit/limitTimeProduce';
import getItem, { REWARD } from '../../../../public/prefabs/getItem';

/**
 * The list is exactly as high as one line, so further lines are reached by scrolling.
 */
export default (
  <ActivityPage title="limitTimeProduce_title" text="limitTimeProduce_text" time="_timeCoutdown" is={limitTimeProduce}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={980} height={300} />
    <List name="_scrollview" width={930} height={REWARD.height} space={REWARD.height} columns={6} cell={getItem} />
  </ActivityPage>
);
