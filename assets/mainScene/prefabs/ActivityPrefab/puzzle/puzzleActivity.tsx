/*
 * Lays out the puzzle's activity page: picture tabs above a framed picture, with best time,
 * attempts and buttons on the right. The tabs share a ToggleGroup on their row, so one is chosen
 * at a time. Each tab also carries a Reminder.
 */
import { ActivityPage, color, Frame, font, Row, Tab, Text, TextButton } from '@kit';
import { part, Sprite, ToggleGroup } from '@/engine';
import { puzzleActivity } from '@/modes/challenge/jigsaw/puzzleActivity';
import { MOST_PICTURES } from '@/modes/challenge/jigsaw/puzzleReward';
import { Reminder } from '@/player/Reminder';

/**
 * Tabs are made for the largest number of pictures, named from _tab0 upwards. The picture is 20
 * smaller than its frame each way, a margin of 10.
 */
export default (
  <ActivityPage title="puzzle_title" text="puzzle_text" time="_timeCoutdown" is={puzzleActivity}>
    <Row gap={12} x={-130} y={206}>
      <ToggleGroup />
      {Array.from({ length: MOST_PICTURES }, (_, i) => (
        <Tab name={`_tab${i}`} lan="" width={170} height={48}>
          {part(Reminder)}
        </Tab>
      ))}
    </Row>
    <Frame look="panel" width={576} height={432} x={-130} y={-44}>
      <node name="_picture" width={556} height={412}>
        <Sprite />
      </node>
    </Frame>
    <Text name="_labBest" lan="" size={font.body} tint={color.soft} x={340} y={130} width={260} />
    <Text name="_labTimes" lan="" size={font.body} bold tint={color.gold} x={340} y={92} width={260} />
    <TextButton name="_btnStart" lan="puzzle_start" kind="main" width={240} height={64} x={340} y={30} is={Reminder} />
    <TextButton name="_btnTask" lan="puzzle_tasks" width={240} x={340} y={-46} is={Reminder} />
    <TextButton name="_btnRank" lan="rank_title" width={240} x={340} y={-116} />
  </ActivityPage>
);
