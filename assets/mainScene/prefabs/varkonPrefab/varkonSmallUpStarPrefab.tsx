/*
 * Lays out the side panel for raising a unit's stars. The upper half compares the stars,
 * attributes and skill before and after, and the lower half lists the units and materials it
 * costs. Both halves are centred on the same point, so their children share one set of positions:
 * the first uses heights above the dividing line at -18, the second those below.
 */
import { color, Frame, font, Image, Line, List, SkillIcon, Stars, Text, TextButton } from '@kit';
import { Layout, type Piece, part, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { varkonSmallUpStarPrefab } from '@/units/star/varkonSmallUpStarPrefab';
import { SidePanel } from './sidePanel';
import { UnitChoice } from './varkonHeroAddItem';

/**
 * Fills a grid of two by two from `place` 0 to 3: odd ones go right, and those below 2 go in the
 * upper row. Place 3, for example, is at x 112 and y 100.
 */
const Growth = ({ place }: { place: number }): Piece => (
  <Frame
    name={`_node_attr${place}`}
    look="row"
    width={216}
    height={36}
    x={place % 2 ? 112 : -112}
    y={place < 2 ? 142 : 100}
  >
    <node name="icon" width={24} height={24} x={-88}>
      <Sprite />
    </node>
    <Text name="name" lan="" size={font.tiny} tint={color.soft} align="left" x={-70} width={104} />
    <Text name="value" size={font.small} bold tint={color.good} align="right" x={98} width={64} />
  </Frame>
);

/**
 * Counts from 1, unlike `Growth`, so the names are `_img_costNeed1` and `_img_costNeed2`. The
 * outer node has no x because the layout around it sets the place.
 */
const Cost = ({ place }: { place: number }): Piece => (
  <node width={170} height={38}>
    <node name={`_img_costNeed${place}`} width={38} height={38} x={-62}>
      <Sprite />
    </node>
    <Text name={`_txt_costNeed${place}`} size={font.body} bold outline={color.deep} align="left" x={-38} width={120} />
  </node>
);

/**
 * Drawn between the old and the new state, once for the stars and once for the skill.
 */
const Arrow = ({ y }: { y: number }): Piece => (
  <Image path="kit/iconNext" tint={color.good} width={28} height={28} y={y} />
);

/**
 * `_btn_upStar` and `_labLimit` have the same centre, so the limit text is meant to stand in for
 * the button. The notice for full stars starts inactive.
 */
export default (
  <SidePanel is={varkonSmallUpStarPrefab}>
    <node name="_img_msg_info" width={440} height={320}>
      <Stars name="_lstarsPrefab" size={30} x={-110} y={240} />
      <Arrow y={240} />
      <Stars name="_rstarsPrefab" size={30} x={110} y={240} />
      <Text name="_labAddLvLimit" lan="" size={font.body} tint={color.gold} y={192} width={420} />
      {[0, 1, 2, 3].map((place) => (
        <Growth place={place} />
      ))}
      <node name="_skillUp" y={34}>
        <SkillIcon name="_skillNow" size={66} x={-70} />
        <Arrow y={0} />
        <SkillIcon name="_skillNext" size={66} x={70} />
      </node>
    </node>
    <node name="_node_cost" width={440} height={220}>
      <Line width={440} y={-18} />
      <List
        name="_scrollViewCostHero"
        width={420}
        height={128}
        y={-86}
        space={104}
        horizontal
        settings={{ center: true }}
        cell={<UnitChoice />}
      />
      <node name="_bgCost" width={360} height={40} y={-176}>
        <Layout type="horizontal" />
        <Cost place={1} />
        <Cost place={2} />
      </node>
      <TextButton name="_btn_upStar" lan="6_varkon_10033" kind="main" size={font.head} width={210} height={58} y={-236}>
        {part(Reminder)}
      </TextButton>
      <Text name="_labLimit" lan="" size={font.small} tint={color.bad} y={-236} width={420} />
    </node>
    <Text name="_img_max_tip" lan="varkon_starMax" size={font.title} bold tint={color.gold} active={false} />
  </SidePanel>
);
