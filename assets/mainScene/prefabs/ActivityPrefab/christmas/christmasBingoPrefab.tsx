/*
 * Lays out the bingo page: a board of SIDE by SIDE fields with a prize at the end of each row and
 * column, and the cost, open and task controls beside it. SIDE comes from the page class's module,
 * so the board and its numbered nodes follow the size set there.
 */
import { ActivityPage, Claimed, color, Frame, font, Image, ItemIcon, OwnedCost, Text, TextButton } from '@kit';
import { christmasBingoPrefab, SIDE } from '@/activities/festival/panels/bingo/christmasBingoPrefab';
import { type Piece, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';

const FIELD = 96;
const PRIZE = 70;
const MIDDLE = (SIDE - 1) / 2;
const sides = Array.from({ length: SIDE }, (_, i) => i);
/**
 * Centres the board on 0: with a SIDE of 5, places 0, 2 and 4 fall at -192, 0 and 192.
 */
const place = (k: number): number => (k - MIDDLE) * FIELD;

/**
 * k counts row by row from the top left, and y is negated so that later rows go down.
 */
const field = (k: number): Piece => (
  <node name={`field${k}`} width={FIELD} height={FIELD} x={place(k % SIDE)} y={-place(Math.floor(k / SIDE))}>
    <Frame look="row" width={FIELD - 6} height={FIELD - 6} />
    <Text lan="?" size={font.title} bold tint={color.soft} />
    <node name={`_picture${k}`} width={FIELD - 8} height={FIELD - 8}>
      <Sprite />
    </node>
  </node>
);

const prize = (line: number): Piece => {
  const k = place(line % SIDE);
  const end = place(SIDE) - 4;
  return (
    <node name={`line${line}`} x={line < SIDE ? end : k} y={line < SIDE ? -k : -end}>
      <ItemIcon name={`_prize${line}`} size={PRIZE} />
      <Claimed name={`_full${line}`} scaleX={PRIZE / 100} scaleY={PRIZE / 100} />
    </node>
  );
};

export default (
  <ActivityPage title="bingo_title" text="bingo_text" time="_timeCoutdown" is={christmasBingoPrefab}>
    <node name="board" x={-240} y={44}>
      {sides.flatMap((row) => sides.map((column) => field(row * SIDE + column)))}
      {[...sides, ...sides.map((k) => k + SIDE)].map(prize)}
    </node>
    <Image path="kit/glow" tint={{ ...color.gold, a: 110 }} width={420} height={300} x={270} y={80} />
    <Image path="$bundleRes/public/itemIcon/box_bingo" width={180} height={180} x={270} y={96} />
    <Text name="_labFields" lan="" size={font.body} bold tint={color.gold} x={270} y={-28} width={300} />
    <OwnedCost icon="_imgCost" count="_labCost" x={270} y={-80} />
    <TextButton name="_btnOpen" lan="bingo_open" kind="main" width={230} height={60} x={270} y={-146} />
    <Text name="_labDone" lan="bingo_done" size={font.body} bold tint={color.good} x={270} y={-146} width={300} />
    <TextButton name="_btnTask" lan="limitTask_title" width={230} height={52} x={270} y={-216} is={Reminder} />
  </ActivityPage>
);
