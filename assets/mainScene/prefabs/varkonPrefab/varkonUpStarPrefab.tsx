/*
 * Lays out the star-up page, with a grid of units at the right and the chosen unit with its costs
 * at the lower left. `StarCell` wraps the shared `UnitCell` and adds marks for lent, greyed,
 * chosen and main units. The chosen unit is shown with `UnitCell` again, next to three `UnitCost`
 * slots.
 */
import { color, Frame, font, Image, ItemIcon, List, RaceChoices, Tag, Text, TextButton } from '@kit';
import { BlockInput, type Piece, part, Skeleton, Sprite } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { varkonUpStarItem } from '@/units/star/varkonUpStarItem';
import { varkonUpStarPrefab } from '@/units/star/varkonUpStarPrefab';
import { UNIT_CELL, UnitCell } from './varkonItem';
import { UnitCost } from './varkonUpStarCostPrefab';

/**
 * Sets both the list's width and its number of columns, so they can't drift apart.
 */
const COLUMNS = 5;
/**
 * A card of 96 plus a gap of 12 gives 108, so five columns make the list 540 wide.
 */
const SPACE = UNIT_CELL.width + 12;
/**
 * Covers the card but for 2 on each side, so its edge stays visible under the grey and chosen
 * marks.
 */
const inner = { width: 92, height: 120 };

/**
 * The outer node has its own component, apart from the one on the `UnitCell` inside. The item icon
 * and the marks start inactive, so a fresh cell shows a plain card. The marks come after the card
 * to lie over it.
 */
const StarCell = (): Piece => (
  <node name="varkonUpStarItem" {...UNIT_CELL} is={varkonUpStarItem}>
    {[part(Reminder), part(ButtonScaler)]}
    <UnitCell name="_varkonItem" />
    <ItemIcon size={92} active={false} />
    <Tag name="_imgLeased" lan="varkon_lent" tint={color.good} width={60} height={20} y={-6} active={false} />
    <Image name="_imgGrey" path="kit/white" tint={{ ...color.deep, a: 170 }} {...inner} active={false} />
    <Image name="_imgChosen" path="kit/white" tint={{ ...color.deep, a: 120 }} {...inner} active={false}>
      <Image path="kit/iconCheck" tint={color.good} width={50} height={50} />
    </Image>
    <Frame name="_imgMain" look="select" tint={color.gold} width={102} height={130} active={false}>
      <Tag lan="varkon_rising" tint={color.gold} width={72} height={22} y={-6} />
    </Frame>
  </node>
);

/**
 * `BlockInput` is on the two panels and not on the root, so the space between them isn't blocked
 * by this layout. `_node_main` has the size and look of the panel around it and comes after the
 * hint text, so showing it covers the hint. The full-stars and level-limit texts share one place
 * over the two lower buttons, so they are meant to take turns with them. The spine node comes
 * last, above both panels, and starts inactive.
 */
export default (
  <node width={1280} height={720} is={varkonUpStarPrefab}>
    <Frame look="panel" width={572} height={616} x={336} y={-34}>
      <BlockInput />
      <RaceChoices room={50} y={274} />
      <List
        name="_scrollview"
        width={SPACE * COLUMNS}
        height={530}
        y={-26}
        space={UNIT_CELL.height + 10}
        columns={COLUMNS}
        settings={{ paddintgT: 10 }}
        cell={<StarCell />}
      />
      <Text name="_labEmpty" lan="varkon_noneShown" tint={color.soft} y={-26} />
    </Frame>

    <TextButton name="_btn_oneKeyUp" lan="varkon_oneKeyStars" width={170} height={52} x={-536} y={236}>
      {part(Reminder)}
    </TextButton>

    <Frame name="_img_upStar" look="panel" width={588} height={214} x={-296} y={-238}>
      <BlockInput />
      <node name="_img_bigGuide" x={196} y={0}>
        <Image path="kit/iconNext" tint={color.accent} width={56} height={56} />
      </node>
      <Text lan="varkon_chooseRising" size={font.body} tint={color.soft} x={-60} width={420} />
      <Frame name="_node_main" look="panel" width={588} height={214}>
        <UnitCell name="_varkonItem" x={-228} y={22} />
        <Image path="kit/iconPlus" tint={color.soft} width={26} height={26} x={-156} y={32} />
        <UnitCost name="_varkonUpStarCostPrefab1" x={-92} y={40} />
        <UnitCost name="_varkonUpStarCostPrefab2" x={10} y={40} />
        <UnitCost name="_varkonUpStarCostPrefab2_" x={112} y={40} />
        <node name="_img_costNeed" width={44} height={44} x={206} y={48}>
          <Sprite />
        </node>
        <Text name="_txt_costNeed" size={font.body} bold outline={color.deep} x={206} y={12} width={90} />
        <TextButton name="_btn_oneUnAdd" lan="varkon_clear" width={130} height={50} x={28} y={-70} />
        <TextButton
          name="_btn_oneAdd"
          label="_txt_upStar_lb"
          lan=""
          kind="main"
          width={176}
          height={54}
          x={186}
          y={-70}
        />
        <Text name="_txt_starMax" lan="varkon_starMax" size={font.head} bold tint={color.gold} x={110} y={-70} />
        <Text name="_txt_upStarLvLimit" lan="" size={font.small} tint={color.bad} x={110} y={-70} width={350} />
      </Frame>
    </Frame>
    <node name="_spine_node" x={-236} y={-10} scaleX={2.4} scaleY={2.4} active={false}>
      <Skeleton />
    </node>
  </node>
);
