/*
 * Lays out the tactics screen: a ring of six tactics on the left, and on the right a panel with
 * the chosen one's level, attributes, skills and price. Each icon of the ring runs its own
 * carrierIconTactics, while carrierTacticsPrefab serves the whole screen. States that exclude each
 * other share a place in the tree, such as activate, upgrade and the maximum level, and are told
 * apart only by which nodes are active.
 */
import {
  AttrLine,
  Column,
  color,
  Frame,
  font,
  HomeButton,
  Image,
  OwnedCost,
  Row,
  SlidingScreen,
  TacticsSkillIcon,
  Text,
  TextButton,
} from '@kit';
import { BlockInput, type Piece, part, Skeleton, Sprite } from '@/engine';
import { carrierIconTactics } from '@/fleet/carrier/tactics/carrierIconTactics';
import { carrierTacticsPrefab } from '@/fleet/carrier/tactics/carrierTacticsPrefab';
import { Reminder } from '@/player/Reminder';

/**
 * Neighbours on the ring are about 210 apart, so icons of this size leave room for the name
 * plates, which hang below their lower edge.
 */
const ICON = { width: 116, height: 116 };
/** The middle of the ring, and the places of the six tactics around it. */
const MIDDLE = { x: 176.5, y: -38 };
/**
 * Each place is about 210 from MIDDLE: the first is 182 to the right and 105 down, and the last
 * 210 up. They do not run round the ring: the order is lower right, lower left, upper left,
 * bottom, upper right, top. The index becomes part of the node's name, so changing the order moves
 * tactics to other places.
 */
const PLACES = [
  [358.5, -143],
  [-5.5, -143],
  [-5.5, 68],
  [176.5, -248],
  [358.5, 68],
  [176.5, 172],
] as const;

/** A tactic of the ring: its back, which turns round first, and its front. */
export const TacticsIcon = ({ name, x, y }: { name: string; x: number; y: number }): Piece => (
  <node name={name} {...ICON} x={x} y={y} is={carrierIconTactics}>
    {part(Reminder)}
    <Image name="_img_skill_passive" path="kit/slotBack" tint={color.line} {...ICON} />
    <Frame name="_img_skill_active" look="select" tint={color.accent} width={128} height={128} />
    <node name="_node_content" {...ICON}>
      <node name="_img_icon" width={96} height={96}>
        <Sprite />
      </node>
      <Image name="_img_bg_rhombus" path="kit/white" tint={{ ...color.deep, a: 175 }} width={96} height={96} />
      <Image name="_img_science_lock" path="kit/iconLock" width={40} height={40} />
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={132} height={28} y={-58} />
      <Frame name="_img_carriesTxt_light" look="plate" border={8} tint={color.accent} width={132} height={28} y={-58} />
      <Text name="_txt_carrierTacName_lb" size={font.small} bold tint={color.dark} y={-58} width={124} height={26} />
      <Frame name="_img_science_bg_sm" look="plate" border={8} tint={color.good} width={64} height={22} y={50}>
        <Text name="_txt_carrierTip_lb" lan="carrier_inUse" size={font.tiny} bold tint={color.dark} width={58} />
      </Frame>
    </node>
    <node name="_action" active={false}>
      <Skeleton path="$bundleRes/public/spine/UI_tactics" />
    </node>
  </node>
);

/**
 * The coordinates of MIDDLE and PLACES are relative to this node. With its offset, the middle of
 * the ring falls at x -506 + 176.5 = -329.5 on the screen, opposite the panel at 330. The ring
 * picture comes first so that the icons lie over it.
 */
const Ring = (): Piece => (
  <node name="_node_map" x={-506} y={4}>
    <Image
      name="_img_bg_tactics"
      path="kit/ring"
      tint={{ ...color.line, a: 200 }}
      {...MIDDLE}
      angle={-120}
      width={430}
      height={430}
    />
    {PLACES.map(([x, y], i) => (
      <TacticsIcon name={`_carrierIconTactics${i}`} x={x} y={y} />
    ))}
    <TextButton name="_btn_fetters" label="_txt_fetters" lan="" width={150} height={64} {...MIDDLE} />
  </node>
);

/**
 * The costs are not numbered from left to right: the second is at -190, the first at -84 and the
 * third at -36. Both buttons sit at x 166, so one of them at most should be active, and the line
 * for the maximum level takes the middle when there is nothing left to pay.
 */
const Price = (): Piece => (
  <node y={-290}>
    <Text name="_txt_cost_lb" lan="tactics_cost" size={font.small} tint={color.soft} align="right" x={-176} />
    <OwnedCost icon="_img_cost_Pic1" count="_txt_cost_num1" x={-84} />
    <OwnedCost icon="_img_cost_Pic2" count="_txt_cost_num2" x={-190} />
    <OwnedCost icon="_img_cost_Pic3" count="_txt_cost_num3" x={-36} />
    <TextButton name="_btn_active" lan="carrier_activate" kind="main" width={180} x={166}>
      {part(Reminder)}
    </TextButton>
    <TextButton name="_btn_upgrade" lan="tactics_upgrade" kind="main" width={180} x={166}>
      {part(Reminder)}
    </TextButton>
    <Text name="_txt_maxLv_lb" lan="tactics_maxLevel" size={font.head} bold tint={color.gold} />
  </node>
);

/**
 * The node around Price lifts it by 36, so the costs end up at y -290 + 36 = -254 in the panel.
 * _node_mask comes last and therefore lies over ring and panel; while active, its BlockInput keeps
 * touches from them. It covers y -340 to 220, which leaves the top of the screen free.
 */
export default (
  <SlidingScreen title="carrier_tactics" background="public/img/bg/deck" bar={<HomeButton />} is={carrierTacticsPrefab}>
    <Ring />
    <Frame name="_img_property" width={560} height={620} x={330} y={-38}>
      <node name="_img_tacticsIcon" width={100} height={100} x={-206} y={236}>
        <Sprite />
        <Image name="_img_tactics_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} width={100} height={100} />
        <Image name="_img_science_lock" path="kit/iconLock" width={40} height={40} />
      </node>
      <Text name="_txt_tacticsName" lan="" size={font.title} bold align="left" x={-142} y={258} width={200} />
      <Text name="_txt_tacticsLv" size={font.head} bold tint={color.gold} align="left" x={-142} y={216} />
      <TextButton name="_btn_resetLv" lan="tactics_reset" width={130} height={46} x={196} y={250} />
      <Text name="_txt_tacticsExp" lan="" size={font.small} tint={color.soft} y={164} width={510} />
      <Column gap={6} y={50}>
        {[0, 1, 2, 3].map((i) => (
          <AttrLine name={`_carrierTactics_proItem${i}`} width={510} />
        ))}
      </Column>
      <Text lan="tactics_skills" size={font.small} tint={color.accent} y={-66} />
      <Row gap={30} y={-140}>
        {[0, 1, 2, 3].map((i) => (
          <TacticsSkillIcon name={`_carrierIconTacticsEffect${i}`} />
        ))}
      </Row>
      <node y={36}>
        <Price />
      </node>
    </Frame>
    <node name="_node_mask" width={1600} height={560} y={-60}>
      <BlockInput />
    </node>
  </SlidingScreen>
);
