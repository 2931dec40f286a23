/*
 * Lays out a dialog about one boss with its latest clears. The left half holds the picture, arrows
 * to step through bosses and two race modifiers; the right half holds the boss skills above a list
 * of clears. The list builds its rows from the Clear template, which has its own logic class,
 * while pveMAnewsPrefab drives the dialog around it.
 */
import { BossSkills, color, Dialog, Frame, font, Head, IconButton, Image, Line, List, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { pveMAnewsPrefab, pveMAVideotape } from '@/modes/pve/annihilation/pveMAnewsPrefab';

const CLEAR = { width: 560, height: 84 } as const;
/**
 * Children are placed from the centre of their parent, so the left edge of a row is -280, and
 * -left is its right edge.
 */
const left = -CLEAR.width / 2;

/**
 * The video button is placed from the right edge: 280 - 76 = 204, and with a width of 120 it ends
 * at 264, 16 short of the edge.
 */
const Clear = (
  <Frame name="pveMAVideotape" look="row" {...CLEAR} is={pveMAVideotape}>
    <Head x={left + 50} scaleX={0.7} scaleY={0.7} />
    <Text name="_labName" bold align="left" x={left + 100} y={14} width={200} />
    <Image path="kit/iconPower" tint={color.gold} width={20} height={20} x={left + 110} y={-14} />
    <Text name="_teamPower" size={font.small} tint={color.gold} align="left" x={left + 126} y={-14} width={160} />
    <TextButton name="_btnVideo" lan="record_watch" width={120} height={48} x={-left - 76} />
  </Frame>
);

/**
 * The arrows stand 164 to either side of the picture's centre at -300, and the right one is the
 * same icon mirrored by scaleX. _labWait lies inside the area of the list, so it would cover the
 * rows if both were shown.
 */
export default (
  <Dialog width={1020} height={580} is={pveMAnewsPrefab}>
    <Text name="_bossName" lan="" size={font.title} bold align="left" x={-470} y={246} width={260} />
    <Text name="_level" lan="" bold tint={color.gold} align="left" x={-196} y={246} width={110} />
    <node name="_bg" width={300} height={300} x={-300} y={50}>
      <Sprite />
    </node>
    <IconButton name="_left" icon="iconBack" x={-464} y={50} />
    <IconButton name="_right" icon="iconBack" x={-136} y={50} scaleX={-1} />
    <node name="_raceAdd" width={40} height={40} x={-450} y={-150}>
      <Sprite />
    </node>
    <Text name="_additionAdd" lan="" size={font.small} tint={color.good} align="left" x={-420} y={-150} width={320} />
    <node name="_raceReduce" width={40} height={40} x={-450} y={-204}>
      <Sprite />
    </node>
    <Text name="_additionReduce" lan="" size={font.small} tint={color.bad} align="left" x={-420} y={-204} width={320} />
    <Text lan="7_abyss3" size={font.small} tint={color.soft} align="left" x={-80} y={196} width={300} />
    <BossSkills width={560} x={200} y={120} />
    <Line width={560} x={200} y={46} />
    <Text lan="anni_least" size={font.small} tint={color.soft} align="left" x={-80} y={24} width={400} />
    <List name="_clears" width={CLEAR.width} height={270} x={200} y={-130} space={CLEAR.height + 8} cell={Clear} />
    <Text name="_labWait" lan="anni_noLeast" tint={color.soft} x={200} y={-110} width={400} />
  </Dialog>
);
