/*
 * Builds the star hall screen in three parts: race choices and a hero grid on the left, an
 * animated hero in the middle, and a base unit, a cost list and two buttons on the right. The
 * screen, the grid cell and the hero node each carry a component of their own. Both lists receive
 * their cell as a piece, so a change to entry changes the whole grid.
 */
import {
  AmountStrip,
  Bar,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  List,
  RaceChoices,
  Screen,
  Stars,
  Text,
  TextButton,
} from '@kit';
import { Button, part, Skeleton, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { starHall } from '@/units/starHall/starHall';
import { starHallHero } from '@/units/starHall/starHallHero';
import { starHallItem } from '@/units/starHall/starHallItem';
import { UnitChoice } from '../varkonPrefab/varkonHeroAddItem';

const CELL = { width: 104, height: 132 };

/**
 * Drawn back to front: plate, portrait, colour frame, badges, stars, progress bar and last the
 * select frame. That frame is 110 by 138, so it reaches 3 past the 104 by 132 cell on each side.
 * Button and ButtonScaler sit on the outer node, which makes the whole cell the thing to press.
 */
const entry = (
  <node name="starHallItem" {...CELL} is={starHallItem}>
    {[part(Button), part(ButtonScaler)]}
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 220 }} {...CELL} />
    <node name="_imgHead" width={88} height={88} y={14}>
      <Sprite />
    </node>
    <node name="_imgColor" width={96} height={96} y={14}>
      <Sprite />
    </node>
    <node name="_imgRace" width={26} height={26} x={-34} y={48}>
      <Sprite />
    </node>
    <node name="_imgGrade" width={40} height={25} x={26} y={48}>
      <Sprite />
    </node>
    <Stars size={15} y={-24} />
    <Bar name="_progressBar" width={92} height={18} y={-50} tint={color.good}>
      <Text name="_labNum" size={font.tiny} bold outline={color.deep} width={88} height={18} />
    </Bar>
    <Frame name="_imgSelect" look="select" tint={color.accent} width={110} height={138} />
  </node>
);

/**
 * The grid steps by 142, leaving 10 between cells 132 high. The hero's scale sits on an unnamed
 * outer node, so _starHallHero appears as 360 by 468 while its own size stays 200 by 260. The cost
 * list runs sideways, so its space of 104 is a step in x.
 */
export default (
  <Screen title="starHall_title" background="mainScene/img/varkon/bay" bar={<HomeButton />} is={starHall}>
    <Frame look="panel" width={380} height={600} x={-434} y={-46}>
      <RaceChoices room={46} y={268} />
      <List name="_scrollview" width={352} height={520} y={-24} space={142} columns={3} cell={entry} />
      <Text name="_labEmpty" lan="varkon_noneShown" tint={color.soft} y={-24} />
    </Frame>
    <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={420} height={110} x={-20} y={-250} />
    <node x={-20} y={-250} scaleX={1.8} scaleY={1.8}>
      <node name="_starHallHero" width={200} height={260} is={starHallHero}>
        <node name="_spine">
          <Skeleton />
        </node>
      </node>
    </node>
    <Frame look="panel" width={430} height={600} x={400} y={-46}>
      <Text name="_labName" lan="" size={font.title} bold y={260} width={380} />
      <Text lan="starHall_base" size={font.small} tint={color.soft} y={212} width={380} />
      <node y={140}>
        <UnitChoice name="_base" />
      </node>
      <Text lan="starHall_costs" size={font.small} tint={color.soft} y={40} width={380} />
      <List
        name="_scrollviewCost"
        width={400}
        height={140}
        y={-50}
        space={104}
        horizontal
        settings={{ center: true }}
        cell={<UnitChoice />}
      />
      <AmountStrip name="_costs" width={400} y={-160} />
      <TextButton name="_btn_oneAdd" lan="6_varkon_10013" width={180} x={-100} y={-240} />
      <TextButton name="_btn_upStar" kind="main" lan="6_varkon_10033" width={180} x={100} y={-240} />
    </Frame>
  </Screen>
);
