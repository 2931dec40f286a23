import { color, ElitePodium, Fill, Frame, font, Text, TextButton } from '@kit';
import type { Piece } from '@/engine';
import { pvpEliteHall } from '@/modes/elite/pvpEliteHall';

const FACTS = [
  ['_labCurArea', '5_pvpElite1'],
  ['_labCurSchedule', '5_pvpElite2'],
  ['_labTime', '5_pvpElite3'],
  ['_labCondition', '5_pvpElite4'],
  ['_labMyRank', '5_pvpElite15'],
] as const;

const WAYS = [
  ['_btnShop', '5_pvpElite8'],
  ['_btnRecords', '5_pvpElite9'],
  ['_btnEmbattle', '5_pvpTop19'],
  ['_btnRank', '5_pvpElite11'],
] as const;

const Facts: Piece = (
  <Frame width={370} height={500} x={-425} y={20}>
    {FACTS.map(([name, lan], i) => (
      <node y={204 - 82 * i}>
        <Text lan={lan} size={font.small} tint={color.soft} align="left" x={-160} y={14} width={320} />
        <Text name={name} lan="" bold align="left" x={-160} y={-14} width={320} />
      </node>
    ))}
    <TextButton name="_labLookRank" lan="5_pvpElite17" size={font.small} width={320} height={46} y={-204} />
  </Frame>
);

export default (
  <node width={1280} height={640} is={pvpEliteHall}>
    <node name="_NodeFitDigging" width={1280} height={640}>
      <Fill />
      {Facts}
      <Text lan="elite_best" size={font.head} bold tint={color.gold} x={200} y={234} width={600} />
      <ElitePodium x={200} y={60} />
      {WAYS.map(([name, lan], i) => (
        <TextButton name={name} lan={lan} width={170} height={56} x={-76 + 184 * i} y={-160} />
      ))}
    </node>
  </node>
);
