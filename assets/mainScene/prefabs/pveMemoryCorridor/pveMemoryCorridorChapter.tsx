/*
 * Lays out a screen for one chapter: a list of stages on the left, a figure in the middle and the
 * details of a stage on the right. The list repeats the Chapter template, which has its own logic
 * class, while the Details panel has none and belongs to pveMemoryCorridorChapter on the screen.
 * The figure is either a skeleton or a picture, two nodes that occupy the same area.
 */
import {
  Bar,
  color,
  Frame,
  font,
  HelpAndHome,
  Image,
  ItemIcon,
  ItemList,
  Line,
  List,
  Screen,
  StarConditions,
  Text,
  TextButton,
} from '@kit';
import { Button, part, Skeleton, Sprite } from '@/engine';
import {
  pveMemoryCorridorChapter,
  pveMemoryCorridorChapterItem,
} from '@/modes/pve/memory_corridor/pveMemoryCorridorChapter';

const ROW = { width: 400, height: 116 } as const;
const PANEL = { width: 470, height: 590 } as const;
/**
 * The text margin is 24 inside the panel: 24 - 235 = -211, mirrored by -left on the right.
 */
const left = 24 - PANEL.width / 2;

/**
 * _current and _completed share one position, so just one of them may be visible. The lock starts
 * hidden and comes last, covering the full row with a dark tint and a button of its own, so taps
 * on a locked row land there.
 */
const Chapter = (
  <node name="pveMemoryCorridorChapterItem" {...ROW} is={pveMemoryCorridorChapterItem}>
    <node name="_bg" {...ROW}>
      <Sprite />
    </node>
    <node name="_head" width={84} height={84} x={-144}>
      <Sprite />
    </node>
    <node name="_labBg" width={180} height={30} x={-2} y={30}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} bold align="left" x={-84} y={30} width={170} />
    <Text
      name="_labDes"
      lan=""
      size={font.tiny}
      tint={color.soft}
      align="left"
      x={-84}
      y={-8}
      width={190}
      height={44}
    />
    <Text
      name="_current"
      lan="memory_now"
      size={font.tiny}
      tint={color.gold}
      align="left"
      x={-84}
      y={-42}
      width={180}
    />
    <Text
      name="_completed"
      lan="memory_4"
      size={font.tiny}
      tint={color.good}
      align="left"
      x={-84}
      y={-42}
      width={180}
    />
    <ItemIcon size={76} x={150} />
    <Frame name="_lock" look="row" tint={{ ...color.deep, a: 190 }} {...ROW} active={false}>
      {part(Button)}
      <Image path="kit/iconLock" width={34} height={34} />
    </Frame>
  </node>
);

/**
 * This panel has its own _completed, separate from the one in the rows and hidden at the start. It
 * stands 60 above the challenge button, so these two do not overlap. The button has an empty lan,
 * so its caption has to be set at run time.
 */
const Details = (
  <Frame {...PANEL} x={386} y={-28}>
    <Text name="_labTitle" lan="" size={font.title} bold align="left" x={left} y={260} width={260} />
    <Text name="_labLevel" lan="" size={font.small} tint={color.gold} align="right" x={-left} y={258} width={150} />
    <Bar name="_bar" width={300} height={10} tint={color.gold} x={-60} y={222} />
    <Text name="_labProgress" size={font.small} tint={color.gold} align="left" x={106} y={222} width={70} />
    <ItemIcon size={72} x={184} y={196} />
    <Line width={PANEL.width - 40} y={146} />
    <StarConditions width={420} y={84} />
    <Line width={PANEL.width - 40} y={22} />
    <Text lan="treasure_floorReward" size={font.small} tint={color.soft} align="left" x={left} y={0} width={200} />
    <ItemList name="_rewards" columns={4} lines={1} size={84} y={-62} />
    <TextButton name="_btnChallenge" lan="" label="_labChallenge" kind="main" width={260} y={-230} />
    <Text name="_completed" lan="memory_4" bold tint={color.good} y={-170} width={200} active={false} />
  </Frame>
);

/**
 * The order matters here: the picture spans -260 to 200, while the list ends at -220 and the panel
 * starts at 151. Coming later, the list and the panel cover its edges instead of being covered by
 * it.
 */
export default (
  <Screen
    title="13_pveMemoryCorridor1"
    background="mainScene/img/pveMemoryCorridor/bg"
    bar={<HelpAndHome />}
    is={pveMemoryCorridorChapter}
  >
    <node name="_lihui" width={10} height={10} x={-40} y={-300} active={false}>
      <Skeleton />
    </node>
    <node name="_picture" width={460} height={460} x={-30} y={-20}>
      <Sprite />
    </node>
    <List name="_chapters" width={ROW.width} height={580} x={-420} y={-30} space={ROW.height + 10} cell={Chapter} />
    {Details}
  </Screen>
);
