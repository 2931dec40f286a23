/*
 * Lays out the advice page for one unit as four blocks in a two by two grid: pilots, attributes,
 * equipment and chips. Each block is a heading, a text for the empty case and a list, and each
 * list gets its own cell, whose component fills the named children. The cells are built once as
 * constants and handed to the lists as patterns. Nothing here fetches data or switches the empty
 * texts; that is reached through node names, so those names must agree with the components.
 */
import { ChipSkill, color, font, Image, List, Tag, Text } from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { heroIntroductionCollocationPrefab } from '@/social/introduction/heroIntroductionCollocationPrefab';
import {
  heroIntroductionAttPrefab,
  heroIntroductionChipPrefab,
  heroIntroductionEquipPrefab,
  heroIntroductionPilotPrefab,
} from '@/social/introduction/rows';
import { Page } from './page';

/**
 * The default width of 100 is wider than the 84 of the cells that use it, so a name may stick out
 * by 8 on each side. The lists step by 112, which still leaves 12 between neighbouring names.
 */
const Words = ({ width = 100 }: { width?: number }): Piece => (
  <>
    <Text name="_labName" lan="" size={font.tiny} y={-48} width={width} />
    <Text name="_labRate" size={font.small} bold tint={color.gold} y={-68} width={width} />
  </>
);

/**
 * The colour square is 80 and the head 70, so a rim of 5 shows around the head, which is drawn
 * later and lies on top. The picture reaches down to 6 - 40 = -34, so the tag at -24 covers its
 * lowest 20 units.
 */
const pilot = (
  <node name="heroIntroductionPilotPrefab" width={84} height={150} is={heroIntroductionPilotPrefab}>
    {part(Button)}
    <node name="_imgColor" width={80} height={80} y={6}>
      <Sprite />
    </node>
    <node name="_imgHead" width={70} height={70} y={6}>
      <Sprite />
    </node>
    <Tag name="_common_bg_text" lan="heroIntroduction_missing" tint={color.soft} width={76} height={20} y={-24} />
    <Words />
  </node>
);

const attribute = (
  <node name="heroIntroductionAttPrefab" width={170} height={40} is={heroIntroductionAttPrefab}>
    <node name="_icon" width={28} height={28} x={-76}>
      <Sprite />
    </node>
    <Text name="_labName" lan="" size={font.small} align="left" x={-54} width={80} />
    <Text name="_labRate" size={font.small} bold tint={color.gold} align="right" x={70} width={60} />
  </node>
);

const equipSkill = (
  <node name="heroIntroductionEquipPrefab" width={84} height={150} is={heroIntroductionEquipPrefab}>
    {part(Button)}
    <Image path="kit/slotBack" width={80} height={80} y={6} />
    <node name="_icon" width={70} height={70} y={6}>
      <Sprite />
    </node>
    <Words />
  </node>
);

const chipSkill = (
  <node name="heroIntroductionChipPrefab" width={84} height={150} is={heroIntroductionChipPrefab}>
    {part(Button)}
    <ChipSkill icon="_icon" rare="_img_rare" width={80} height={80} y={6} />
    <Words />
  </node>
);

/**
 * `name` is taken out before the rest is spread, so the wrapper node does not carry it: `_pilots`
 * names the list and `_pilotsEmpty` the text for the empty case. The remaining props, such as `x`
 * and `y`, move heading, text and list together.
 */
interface PartProps extends NodeProps {
  lan: string;
  /**
   * Placed after the empty text and around the same middle, so the list lies over that text.
   */
  list: Piece;
}

/** One kind of advice; `name` is that of its list. */
const Part = ({ name, lan, list, ...props }: PartProps): Piece => (
  <node {...props}>
    <Text lan={lan} bold tint={color.gold} align="left" x={-170} y={106} width={300} />
    <Text name={`${name}Empty`} lan="heroIntroduction_none" size={font.small} tint={color.soft} width={320} />
    {list}
  </node>
);

/**
 * Shared by the three lists that run sideways. A step of 112 with cells 84 wide leaves 28 between
 * them, and a width of 350 shows about three at once.
 */
const row = { width: 350, height: 160, space: 112, horizontal: true } as const;

export default (
  <Page is={heroIntroductionCollocationPrefab}>
    <Part
      name="_pilots"
      lan="heroIntroduction_pilots"
      x={-186}
      y={136}
      list={<List name="_pilots" {...row} cell={pilot} />}
    />
    <Part
      name="_attrs"
      lan="heroIntroduction_attrs"
      x={186}
      y={136}
      list={<List name="_attrs" width={356} height={160} space={50} columns={2} cell={attribute} />}
    />
    <Part
      name="_scrollview"
      lan="heroIntroduction_equip"
      x={-186}
      y={-140}
      list={<List name="_scrollview" {...row} cell={equipSkill} />}
    />
    <Part
      name="_scrollview1"
      lan="heroIntroduction_chips"
      x={186}
      y={-140}
      list={<List name="_scrollview1" {...row} cell={chipSkill} />}
    />
  </Page>
);
