/*
 * Lays out the page of a limited pool: the hero over a light in the middle, its name, time and
 * buttons at the right, and the guarantee counts, times rewards and pool buttons below. The hero's
 * Sprite names no picture here, so the node stays blank until one is set.
 */
import {
  color,
  DiamondDraws,
  Fill,
  Frame,
  font,
  IconButton,
  Image,
  PoolButtons,
  Text,
  TextButton,
  TimesRewards,
} from '@kit';
import { buildLimitPrefab } from '@/economy/draws/limited/buildLimitPrefab';
import { Sprite } from '@/engine';

/**
 * The column at the right starts at x 291: the left-aligned texts begin there, and the first
 * button, 120 wide at 351, has its left edge at 351 - 60 = 291. _second wraps the second count, so
 * that line can be hidden as one node.
 */
export default (
  <node width={1280} height={720} is={buildLimitPrefab}>
    <Fill />
    <Image
      path="mainScene/img/buildPrefab/light"
      tint={{ ...color.gold, a: 130 }}
      width={820}
      height={820}
      x={80}
      y={80}
    />
    <node name="_hero" width={520} height={520} x={80} y={100}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={46} bold outline={color.deep} align="left" x={291} y={254} width={330} />
    <Text
      name="_labTime"
      lan=""
      size={font.small}
      bold
      tint={color.gold}
      outline={color.deep}
      align="left"
      x={291}
      y={212}
    />
    <TextButton name="_btnSeeHero" lan="draws_details" size={font.small} width={120} height={42} x={351} y={166} />
    <TextButton name="_btnHeroTestBattle" lan="draws_try" size={font.small} width={120} height={42} x={483} y={166} />
    <IconButton name="_see" icon="iconHelp" width={42} height={42} x={600} y={212} />
    <Frame look="row" width={330} height={154} x={456} y={56}>
      <Text lan="draws_guarantee" size={font.small} tint={color.soft} y={52} />
      <Text name="_labCount" lan="" size={font.body} bold width={300} y={22} />
      <node name="_second" width={300} height={30} y={-10}>
        <Text name="_labCount2" lan="" size={font.small} width={300} />
      </node>
      <DiamondDraws y={-46} />
    </Frame>
    <TimesRewards x={116} y={-162} />
    <PoolButtons x={296} y={-290} />
  </node>
);
