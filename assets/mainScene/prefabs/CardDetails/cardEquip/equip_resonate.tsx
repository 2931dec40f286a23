/*
 * Builds the resonance dialog: the hero, the equipment places with their progress, and two columns
 * that compare the present tier with the next. Two tabs choose between the view by star and the
 * view by strengthening. Both views use the same nodes, which is why stars and a level number
 * share a place in either column. The two lists repeat one `line` cell.
 */
import { Bar, color, Dialog, Frame, font, Image, ItemIcon, List, Stars, Tab, Text } from '@kit';
import { type Piece, Sprite, ToggleGroup } from '@/engine';
import { equip_resonate } from '@/units/gear/promote/equip_resonate';
import { RESONANCE_PLACES } from '@/units/gear/promote/resonance';
import { resonate_item } from '@/units/gear/promote/resonate_item';

/**
 * The size of an attribute row, from which the tier lists take their width as well.
 */
const LINE = { width: 290, height: 36 };

/**
 * Odd places go left and even ones right, and a new row begins after two: 1 and 2 stand at y 130,
 * 3 and 4 at 2, 5 and 6 at -126. The two bars lie on top of each other, so one should show at a
 * time. Their labels are both named `text` and have to be reached through their bar.
 */
const SetPlace = ({ pos }: { pos: number }): Piece => (
  <node name={`slot${pos}`} width={92} height={92} x={pos % 2 ? -64 : 64} y={130 - Math.floor((pos - 1) / 2) * 128}>
    <Sprite />
    <Image name="_img" path="kit/iconPlus" tint={color.line} width={30} height={30} y={8} />
    <ItemIcon size={88} />
    <Image name="equip_lock" path="kit/iconLock" tint={color.gold} width={22} height={22} x={34} y={34} />
    <Text name="_equip_job" lan="" size={font.tiny} tint={color.soft} y={-28} width={84} />
    {[1, 2].map((bar) => (
      <Bar name={`_progressBar${bar}`} width={88} height={8} y={-52}>
        <Text name="text" size={font.tiny} y={-10} />
      </Bar>
    ))}
  </node>
);

/**
 * The columns are packed tightly: the name runs from -106 to -6, the value from -4 to 66 and the
 * green value from 70 to 138, inside a half width of 145. Widening one means moving the others.
 */
const line = (
  <Frame name="resonate_item" look="row" {...LINE} is={resonate_item}>
    <node name="_img3" width={26} height={26} x={-126}>
      <Sprite />
    </node>
    <Text name="_carrier_proName" lan="" size={font.tiny} tint={color.soft} align="left" x={-106} width={100} />
    <Text name="_carrier_proValue" size={font.small} bold align="right" x={66} width={70} />
    <Text name="_carrier_proValue1" size={font.tiny} bold tint={color.good} align="right" x={138} width={68} />
  </Frame>
);

/**
 * `height` must follow the spread, or the 36 of a row would replace it. At a step of 40, a height
 * of 200 shows five rows.
 */
const TierList = ({ name }: { name: string }): Piece => (
  <List name={name} {...LINE} height={200} y={-70} space={40} cell={line} />
);

/**
 * In the left column `_star1` and `_level1` share y 92, as `_text1` and `_jihuo` share y 136, so
 * code has to hide one of a pair. The right column gathers its stars and level in
 * `_tanchuang_chuang` so that they can vanish together. Centres 78 and 394 with lists 290 wide
 * leave 26 between the columns, around the arrow at 234.
 */
export default (
  <Dialog title="equipPromote_resonance" width={1120} height={600} is={equip_resonate}>
    <node x={-424} y={-20}>
      <node name="_hero" width={200} height={260} y={30}>
        <Sprite />
      </node>
      <node name="_color" width={200} height={260} y={30}>
        <Sprite />
      </node>
      <node name="_race" width={40} height={40} x={-76} y={136}>
        <Sprite />
      </node>
      <Text name="_heroname" lan="" size={font.body} bold y={-122} width={220} />
      <Stars y={-152} />
    </node>
    <node name="_equipNode" x={-200} y={-10}>
      {RESONANCE_PLACES.map((pos) => (
        <SetPlace pos={pos} />
      ))}
    </node>
    <node x={234} y={200}>
      <ToggleGroup />
      <Tab name="_toggle1" lan="equipPromote_byStar" width={180} x={-96} />
      <Tab name="_toggle2" lan="equipPromote_byStrong" width={180} x={96} />
    </node>
    <Text name="_str" lan="" size={font.small} tint={color.soft} x={234} y={-236} width={600} />
    <node x={78}>
      <Text name="_text1" lan="" size={font.body} bold y={136} width={280} />
      <Text name="_jihuo" lan="equipPromote_inactive" size={font.body} bold tint={color.soft} y={136} />
      <node name="_star1" y={92}>
        <Stars name="_starsPrefab1" />
      </node>
      <Text name="_level1" size={font.title} bold tint={color.gold} y={92} />
      <TierList name="_scrollview1" />
    </node>
    <Image name="_resonate_jiantou" path="kit/iconNext" tint={color.good} width={34} height={34} x={234} y={92} />
    <node x={394}>
      <Text name="_resonate_tou" lan="equipPromote_nextTier" size={font.body} bold tint={color.good} y={136} />
      <node name="_tanchuang_chuang" y={92}>
        <node name="_star2">
          <Stars name="_starsPrefab2" />
        </node>
        <Text name="_level2" size={font.title} bold tint={color.gold} />
      </node>
      <Text name="_max" lan="equipPromote_max" size={font.head} bold tint={color.gold} y={40} />
      <TierList name="_scrollview2" />
    </node>
  </Dialog>
);
