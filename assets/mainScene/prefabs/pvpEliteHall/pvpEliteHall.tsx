/*
 * Lays out the hall page as two tables of names and text keys, one for the facts and one for the
 * buttons, around the shared podium. The pvpEliteHall component sits on the root node, and the
 * content lies in an inner node of the same size.
 */
import { color, ElitePodium, Fill, font, HallFacts, Text, TextButton } from '@kit';
import { pvpEliteHall } from '@/modes/elite/pvpEliteHall';

const FACTS = [
  ['_labCurArea', '5_pvpElite1'],
  ['_labCurSchedule', '5_pvpElite2'],
  ['_labTime', '5_pvpElite3'],
  ['_labCondition', '5_pvpElite4'],
  ['_labMyRank', '5_pvpElite15'],
] as const;

/**
 * Order here is order on screen, left to right, because the index sets each button's x.
 */
const WAYS = [
  ['_btnShop', '5_pvpElite8'],
  ['_btnRecords', '5_pvpElite9'],
  ['_btnEmbattle', '5_pvpTop19'],
  ['_btnRank', '5_pvpElite11'],
] as const;

/**
 * Buttons 170 wide stand 184 apart at x -76, 108, 292 and 476, which centres the four on 200,
 * right under the podium. A fifth would need a new start value.
 */
export default (
  <node width={1280} height={640} is={pvpEliteHall}>
    <node name="_NodeFitDigging" width={1280} height={640}>
      <Fill />
      <HallFacts facts={FACTS} ranking="5_pvpElite17" />
      <Text lan="elite_best" size={font.head} bold tint={color.gold} x={200} y={234} width={600} />
      <ElitePodium x={200} y={60} />
      {WAYS.map(([name, lan], i) => (
        <TextButton name={name} lan={lan} width={170} height={56} x={-76 + 184 * i} y={-160} />
      ))}
    </node>
  </node>
);
