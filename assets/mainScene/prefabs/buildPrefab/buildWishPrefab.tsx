/*
 * Lays out the wish pool page, which has two states in the same area: _nodeSelect0 offers a button
 * to add a hero, and _nodeSelect1 shows the chosen one. The time, the help button, the rewards and
 * the pool buttons lie outside both, so they stay through a switch.
 */
import {
  ChosenBackground,
  color,
  DrawsLeft,
  Fill,
  font,
  IconButton,
  Image,
  PoolButtons,
  Text,
  TextButton,
  TimesRewards,
} from '@kit';
import { buildWishPrefab } from '@/economy/draws/wish/buildWishPrefab';
import { Sprite } from '@/engine';

/**
 * The name, the buttons and the remaining draws are children of this node, so they are shown and
 * hidden together with the hero.
 */
const Wished = (
  <node name="_nodeSelect1">
    <node name="_hero" width={520} height={520} x={80} y={100}>
      <Sprite />
    </node>
    <Text name="_hero_name1" lan="" size={46} bold outline={color.deep} align="left" x={291} y={254} width={330} />
    <TextButton name="_btnSeeHero" lan="draws_details" size={font.small} width={120} height={42} x={351} y={166} />
    <TextButton name="_btnSetHero" lan="draws_wishAgain" size={font.small} width={120} height={42} x={483} y={166} />
    <DrawsLeft x={456} y={58}>
      <Text name="_hero_name2" lan="" size={font.small} tint={color.gold} y={50} width={310} />
    </DrawsLeft>
  </node>
);

/**
 * Has the same centre as the hero picture, x 80 and y 100, so the two states would overlap if both
 * were active.
 */
const Nothing = (
  <node name="_nodeSelect0" width={360} height={360} x={80} y={100}>
    <Image path="kit/iconPerson" tint={color.line} width={200} height={200} y={80} />
    <TextButton name="_btnAdd" lan="5_buildWish3" kind="main" width={240} y={-70} />
  </node>
);

/**
 * The time text starts at 291 and is 282 wide, so it ends at 573, just short of the help button,
 * whose left edge is 600 - 21 = 579.
 */
export default (
  <node width={1280} height={720} is={buildWishPrefab}>
    <Fill />
    <ChosenBackground name="_friendBg" />
    {Nothing}
    {Wished}
    <Text
      name="_openTIme"
      lan=""
      size={font.small}
      tint={color.gold}
      outline={color.deep}
      align="left"
      x={291}
      y={212}
      width={282}
    />
    <IconButton name="_see" icon="iconHelp" width={42} height={42} x={600} y={212} />
    <TimesRewards x={116} y={-162} />
    <PoolButtons x={296} y={-290} />
  </node>
);
