/*
 * Lays out the seven-day page with a hero picture and caption on the left and the day cards on the
 * right.
 */
import { ActivityPage, color, DayCards, Frame, font, Text } from '@kit';
import { sevenActivity } from '@/activities/general/sevenActivity/sevenActivity';
import { Sprite } from '@/engine';
import sevenActivityItem from './sevenActivityItem';

/**
 * The caption's tint spreads color.deep into a new object to set its own alpha, so the shared
 * colour stays unchanged. The hero sprite gets its image at run time.
 */
export default (
  <ActivityPage title="sevenActivity_title" text="sevenActivity_text" time="_timeCoutdown" is={sevenActivity}>
    <node name="_hero" width={400} height={460} x={-310} y={20}>
      <Sprite />
    </node>
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={296} height={44} x={-310} y={-216}>
      <Text name="_label2" lan="" size={font.small} bold tint={color.gold} width={280} />
    </Frame>
    <DayCards x={156} cell={sevenActivityItem} />
  </ActivityPage>
);
