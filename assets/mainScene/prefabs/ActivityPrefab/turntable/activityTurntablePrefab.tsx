/*
 * Lays out a turntable page: a ring of 14 cells around a picture at the left, and a column of
 * score, shop, draw buttons and a skip box at the right. The ring comes from a table of positions
 * that is mapped to cells, each with its own item component. The ring, the picture and the name
 * below it share x -150, so they have to be moved together.
 */
import {
  ActivityPage,
  CheckBox,
  color,
  DrawButton,
  Frame,
  font,
  IconButton,
  Image,
  ItemIcon,
  Text,
  TextButton,
} from '@kit';
import { activityTurntableItemPrefab } from '@/activities/turntable/activityTurntableItemPrefab';
import { activityTurntablePrefab } from '@/activities/turntable/activityTurntablePrefab';
import { Button, part, Sprite } from '@/engine';
import { wheelRing } from '@/ui/widgets/wheelRing';

/**
 * Neighbours on the ring's upright sides are 87 * 1.04, about 90, apart, so a cell of 82 leaves a
 * gap of about 8. A larger cell would soon make them touch.
 */
const CELL = 82;
/** The ring in its order. */
const RING = [
  [-196, 66],
  [-116, 110],
  [-37, 154],
  [43, 197],
  [120, 152],
  [196, 107],
  [196, 20],
  [196, -67],
  [117, -109],
  [37, -154],
  [-42, -197],
  [-119, -152],
  [-196, -108],
  [-196, -20],
] as const;

/**
 * The index gives the name, cell0 to cell13, so reordering RING moves the names around the wheel.
 * The factors stretch the ring more in width than in height: the first pair, -196 and 66, becomes
 * about -243 and 69. The glow is larger than the cell and spills over its edges, and the flash
 * frame starts inactive.
 */
const cell = ([x, y]: readonly [number, number], i: number) => (
  <node name={`cell${i}`} width={CELL} height={CELL} x={x * 1.24} y={y * 1.04} is={activityTurntableItemPrefab}>
    {part(Button)}
    <Frame look="row" width={CELL} height={CELL} />
    <Image name="_big" path="kit/glow" tint={{ ...color.gold, a: 150 }} width={150} height={130} />
    <Image name="_jia" path="kit/iconPlus" tint={color.gold} width={40} height={40} />
    <ItemIcon size={78} />
    <Frame name="flash" look="select" tint={color.white} width={96} height={96} active={false} />
  </node>
);

/**
 * The single and tenfold draws use the same button with different node names for price and icon;
 * the tenfold one is the main button and has a red dot of its own.
 */
export default (
  <ActivityPage title="turntable_title" time="_timeCoutdown" text="turntable_text" is={activityTurntablePrefab}>
    <node name="_skin" width={230} height={260} x={-150} y={14}>
      <Sprite />
    </node>
    <Text
      name="_bestName"
      lan=""
      size={font.body}
      bold
      tint={color.gold}
      outline={color.deep}
      x={-150}
      y={-96}
      width={260}
    />
    <node name="_ring" x={-150} is={wheelRing}>
      {RING.map(cell)}
    </node>
    <node name="side" x={354}>
      <Text name="_scoreLabel" lan="" size={font.body} bold tint={color.gold} y={216} width={250} />
      <TextButton name="_btnScore" lan="turntable_shop" size={font.small} width={170} height={46} x={-32} y={168}>
        <Image name="_img_red" path="kit/dot" width={22} height={22} x={80} y={18} />
      </TextButton>
      <IconButton name="_btnHelp" icon="iconHelp" width={46} height={46} x={90} y={168} />
      <Text name="_desc" lan="" size={font.small} tint={color.soft} y={116} width={260} />
      <Text name="_drawLabel" lan="" size={font.small} tint={color.gold} y={84} width={260} height={44} />
      <Text name="_leftNum" lan="" size={font.small} tint={color.accent} y={52} width={260} />
      <DrawButton name="_wishOne" lan="turntable_one" money="_oneMoney" icon="_oneSp" y={-40} />
      <DrawButton name="_wishTen" lan="turntable_ten" money="_tenMoney" icon="_tenSp" isMain y={-156}>
        <Image name="_red10" path="kit/dot" width={22} height={22} x={96} y={26} />
      </DrawButton>
      <CheckBox name="_toggle" lan="draws_skip" x={-60} y={-224} />
    </node>
  </ActivityPage>
);
