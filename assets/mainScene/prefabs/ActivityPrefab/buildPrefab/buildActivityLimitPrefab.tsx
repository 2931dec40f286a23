/*
 * Lays out the limited draw page around a hero picture, with the hero's facts and the ranking at
 * the right and buttons for details, trial and exchange at the left. The hero can come as a
 * skeleton or as a still sprite, each under a node of its own. The draw controls come from the
 * kit's PoolButtons and PoolExtras.
 */
import {
  ActivityPage,
  color,
  DiamondDraws,
  Frame,
  font,
  IconButton,
  Image,
  PoolButtons,
  PoolExtras,
  Text,
  TextButton,
} from '@kit';
import { buildActivityLimitPrefab } from '@/economy/draws/activity/buildActivityLimitPrefab';
import { Skeleton, Sprite } from '@/engine';

/**
 * Rows for places 1 to 3 lie 34 apart, at y = 62, 28 and -6. The place number also picks the
 * picture and the node names, such as _name1 and _level1. Name and level start inactive, so a
 * place without a player can show just its rank picture.
 */
const Ranking = (
  <Frame name="_rankLayer" look="row" width={330} height={180} x={312} y={-30}>
    {[1, 2, 3].map((place) => (
      <node width={310} height={32} y={96 - place * 34}>
        <Image path={`public/rank/rank${place}`} width={30} height={30} x={-136} />
        <Text name={`_name${place}`} size={font.small} bold align="left" x={-112} width={250} active={false} />
        <Text
          name={`_level${place}`}
          lan=""
          size={font.small}
          tint={color.soft}
          align="left"
          x={-112}
          width={250}
          active={false}
        />
      </node>
    ))}
    <Text lan="rank_own" size={font.tiny} tint={color.soft} align="left" x={-150} y={-56} width={90} />
    <Text name="_myRank" lan="" size={font.small} bold align="left" x={-60} y={-56} width={90} />
    <TextButton name="_btnDetail" lan="draws_ranking" size={font.small} width={110} height={38} x={96} y={-58} />
  </Frame>
);

/**
 * The exchange button begins a second row, 52 below the details button it lines up with.
 */
export default (
  <ActivityPage title="draws_limitPool" time="_openTIme" is={buildActivityLimitPrefab}>
    <node name="_lihuiSpine" x={-60} y={-190}>
      <Skeleton />
    </node>
    <node name="_imgHeroStand" width={460} height={460} x={-60} y={20}>
      <Sprite />
    </node>
    <Frame name="_informationBg" look="row" width={330} height={116} x={312} y={192}>
      <Text name="_hero_name2" lan="" size={font.small} tint={color.gold} width={260} y={32} />
      <Text name="_drawcardNum" lan="" size={font.body} bold width={300} y={2} />
      <DiamondDraws y={-32} />
      <IconButton name="_infoHelp" icon="iconHelp" width={32} height={32} x={140} y={36} />
    </Frame>
    {Ranking}
    <TextButton name="_btnSeeHero" lan="draws_details" size={font.small} width={120} height={42} x={-420} y={216} />
    <TextButton name="_btnHeroTestBattle" lan="draws_try" size={font.small} width={120} height={42} x={-290} y={216} />
    <TextButton name="_btnExchange" lan="draws_exchange" size={font.small} width={120} height={42} x={-420} y={164} />
    <PoolExtras />
    <PoolButtons x={248} y={-206} />
  </ActivityPage>
);
