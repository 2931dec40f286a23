/*
 * Lays out the collection screen from two cell templates, one for units and one for point rewards.
 * Bonus attributes and the filter button run along the top, the unit grid fills the middle, and
 * the points total with its rewards lies on a dark strip at the bottom. Both lists get their
 * template through cell.
 */
import {
  AttrLine,
  Bar,
  Claimed,
  color,
  Frame,
  font,
  HelpAndHome,
  HeroIcon,
  Image,
  ItemIcon,
  List,
  Screen,
  Tag,
  Text,
  TextButton,
  UNIT_CARD,
} from '@kit';
import { Button, part } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { handbookCollectItemPrefab } from '@/units/handbook/handbookCollectItemPrefab';
import { handbookItem } from '@/units/handbook/handbookItem';
import { handbookPrefab } from '@/units/handbook/handbookPrefab';

/**
 * Order matters here, as later children draw over earlier ones: the dark mask has to follow the
 * icon it dims, and the red dot comes last. The progress bar sits at -118 inside a node raised by
 * 16, so it ends up at -102, the same height as the tag. Showing both at once would make them
 * overlap.
 */
const unit = (
  <node name="handbookItem" width={160} height={240} is={handbookItem}>
    {[part(Button), part(ButtonScaler)]}
    <HeroIcon y={16} />
    <Image name="_img_card_mask" path="kit/white" tint={{ ...color.deep, a: 175 }} width={152} height={200} y={16} />
    <node name="_img_collect_bg" {...UNIT_CARD} y={16}>
      <Frame look="plate" border={8} tint={{ ...color.deep, a: 225 }} width={40} height={30} x={-55} y={48}>
        <Text name="_level" bold tint={color.gold} width={36} height={30} />
      </Frame>
      <Bar name="_progressBar" width={152} height={20} y={-118} tint={color.good}>
        <Text name="_progress" size={font.tiny} bold outline={color.deep} width={146} height={20} />
      </Bar>
    </node>
    <Tag name="_img_item_bg" lan="11_handbook6" tint={color.gold} width={110} height={28} y={-102} />
    <Image name="_img_red" path="kit/dot" width={24} height={24} x={72} y={114} />
  </node>
);

/**
 * The bar is as wide as the cell and as the list spacing of 210, so the bars of neighbouring
 * rewards meet and read as one track. Changing one of the three breaks that line. The claimed mark
 * repeats the icon's position to cover it.
 */
const reward = (
  <node name="handbookCollectItemPrefab" width={210} height={112} is={handbookCollectItemPrefab}>
    <Bar name="_progressBar" width={210} height={12} y={-34} />
    <ItemIcon size={72} x={66} y={14} />
    <Claimed name="_imgMask" scaleX={0.76} scaleY={0.76} x={66} y={14} />
    <Text name="_point" size={font.small} bold outline={color.deep} x={66} y={-50} width={90} />
    <TextButton
      name="_getBtn"
      kind="main"
      lan="handbook_claim"
      size={font.small}
      width={88}
      height={40}
      x={-22}
      y={12}
    />
  </node>
);

/**
 * The empty label shares y 16 with the grid, so it appears in the middle of the space the units
 * leave. The dark strip comes before the points and rewards because it would otherwise hide them.
 */
export default (
  <Screen title="handbook_collection" bar={<HelpAndHome />} is={handbookPrefab}>
    <Text lan="handbook_bonus" size={font.small} tint={color.soft} align="left" x={-600} y={252} width={140} />
    {[0, 1, 2].map((i) => (
      <AttrLine name={`_handbookAtrributePrefab${i}`} width={236} x={-330 + i * 250} y={252} />
    ))}
    <TextButton name="_btnScreen" lan="handbook_filter" width={160} height={46} x={510} y={252} />
    <List name="_scrollview" width={1220} height={410} y={16} space={250} columns={7} cell={unit} />
    <Text name="_labEmpty" lan="varkon_noneShown" size={font.head} outline={color.deep} y={16} />
    <Image path="kit/white" tint={{ ...color.deep, a: 200 }} width={1760} height={140} y={-290} />
    <Text lan="handbook_points" size={font.small} tint={color.soft} x={-540} y={-262} width={150} />
    <Text name="_collectLabel" size={font.title} bold tint={color.gold} x={-540} y={-298} width={150} />
    <List name="_scrollviewPoint" width={1050} height={124} x={80} y={-290} space={210} horizontal cell={reward} />
  </Screen>
);
