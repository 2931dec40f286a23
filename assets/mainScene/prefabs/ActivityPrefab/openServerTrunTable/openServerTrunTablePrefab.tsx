/*
 * Lays out the lucky wheel: ten prize cells around an ellipse, with the round, hint and draw
 * button in the middle. The cells are generated from one function and sit under the _ring node,
 * which carries the wheelRing component. Each cell has its own item component, while the page
 * component covers the whole.
 */
import { ActivityPage, color, Frame, font, Image, ItemIcon, Rich, Text, TextButton } from '@kit';
import { openServerTrunTableItemPrefab } from '@/activities/open_server/turntable/openServerTrunTableItemPrefab';
import { openServerTrunTablePrefab } from '@/activities/open_server/turntable/openServerTrunTablePrefab';
import { Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { wheelRing } from '@/ui/widgets/wheelRing';

const CELL = 92;
/**
 * Sets both how many cells are made and the angle between them, so the ring stays evenly divided
 * if it changes.
 */
const CELLS = 10;

/** Around an ellipse from its top on. */
const cell = (_: unknown, i: number) => {
  // Starts at the top and goes clockwise, because the angle shrinks as i grows. Cell 0 lands at
  // (0, 190), cell 1 at 54 degrees gives (194, 154), and cell 5 is at the bottom, (0, -190).
  const angle = Math.PI / 2 - (2 * Math.PI * i) / CELLS;
  return (
    <node
      name={`cell${i}`}
      width={CELL}
      height={CELL}
      x={Math.round(330 * Math.cos(angle))}
      y={Math.round(190 * Math.sin(angle))}
      is={openServerTrunTableItemPrefab}
    >
      <Image name="_grand" path="kit/glow" tint={{ ...color.gold, a: 170 }} width={190} height={160} />
      <ItemIcon size={CELL} />
      <Image name="_tick" path="kit/iconCheck" tint={color.good} width={48} height={48} />
      <Frame name="flash" look="select" tint={color.white} width={104} height={104} active={false} />
    </node>
  );
};

/**
 * _free and _cost share y 50 above the button. _cost is left-aligned so that its text grows to the
 * right, away from the icon placed before it.
 */
export default (
  <ActivityPage
    title="openServerTrunTable_title"
    text="openServerTrunTable_text"
    time="_time"
    is={openServerTrunTablePrefab}
  >
    <Text lan="7_activity141" size={font.tiny} tint={color.soft} align="right" x={474} y={330} width={280} />
    <node name="_ring" y={10} is={wheelRing}>
      {Array.from({ length: CELLS }, cell)}
    </node>
    <Text name="_round" lan="" size={font.head} bold tint={color.gold} y={92} width={300} />
    <Rich name="_hint" size={font.small} tint={color.soft} y={34} width={380} />
    <TextButton
      name="_btnDraw"
      lan="4_wish38"
      kind="main"
      size={font.head}
      width={210}
      height={64}
      y={-78}
      is={Reminder}
    >
      <Text name="_free" lan="11_activity81" size={font.body} bold tint={color.good} y={50} width={200} />
      <Text name="_cost" size={font.body} bold align="left" x={-4} y={50}>
        <node name="_costIcon" width={34} height={34} x={-24}>
          <Sprite />
        </node>
      </Text>
    </TextButton>
    <Text name="_over" lan="7_activity142" size={font.head} bold tint={color.soft} y={-40} width={420} />
  </ActivityPage>
);
