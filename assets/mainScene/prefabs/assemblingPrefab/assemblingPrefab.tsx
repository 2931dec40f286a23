/*
 * Lays out the assembly screen: a panel with race choices, shop and help buttons and a grid of
 * units, and beside it an empty `_panel` for content added at run time. The grid's measures all
 * derive from the unit card, the scale, the gap and the number of columns, so a change to one of
 * these carries through.
 */
import {
  color,
  Frame,
  HeroIcon,
  HomeButton,
  IconButton,
  Image,
  List,
  RaceChoices,
  Screen,
  Text,
  TextButton,
  UNIT_CARD,
} from '@kit';
import { Button, type Piece, part, Widget } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { asDisassembleItemPrefab } from '@/units/assembly/asDisassembleItemPrefab';
import { assemblingPrefab } from '@/units/assembly/assemblingPrefab';

/**
 * Applied to the cell as well as to the icon in it, so the two keep fitting each other.
 */
const SCALE = 0.66;
const CELL = { width: UNIT_CARD.width * SCALE, height: UNIT_CARD.height * SCALE };
const COLUMNS = 5;
/**
 * Added once for each column and each row, so it widens the list as well as the step between rows.
 */
const GAP = 14;
/** The altar has its tabs at the left; the screen by itself moves into the middle. */
const ALONE = -90;

/**
 * The lock, the mask and the tick start inactive, so a fresh cell shows just the unit. Mask and
 * tick both darken the card, the mask more strongly with an alpha of 170 against 120.
 */
const UnitCell = (): Piece => (
  <node name="asDisassembleItemPrefab" {...CELL} is={asDisassembleItemPrefab}>
    {[part(Button), part(ButtonScaler)]}
    <HeroIcon scaleX={SCALE} scaleY={SCALE} />
    <Image
      name="_img_lock"
      path="kit/iconLock"
      tint={color.gold}
      width={28}
      height={28}
      x={34}
      y={-24}
      active={false}
    />
    <Image name="_img_mask" path="kit/white" tint={{ ...color.deep, a: 170 }} width={100} height={132} active={false}>
      <Text lan="assembly_held" bold tint={color.gold} width={96} />
    </Image>
    <Image name="_img_gou" path="kit/white" tint={{ ...color.deep, a: 120 }} width={100} height={132} active={false}>
      <Image path="kit/iconCheck" tint={color.good} width={50} height={50} />
    </Image>
  </node>
);

const bar = (
  <>
    <TextButton name="_btnDrill" lan="assembly_drill" width={190} height={48}>
      <Widget right={84} top={12} />
    </TextButton>
    <HomeButton />
  </>
);

/**
 * Moving `_content` shifts both halves together: the list panel goes from x -112 to -202 and
 * `_panel` from 424 to 334. They then span -522 to 534, close to the middle. `_panel` has the same
 * 400 by 600 as the frame of `asDisassemblePrefab`.
 */
export default (
  <Screen title="assembly_title" background="mainScene/img/varkon/bay" bar={bar} is={assemblingPrefab}>
    <node name="_content" width={1280} height={720} x={ALONE}>
      <Frame look="panel" width={640} height={600} x={-112} y={-40}>
        <RaceChoices room={50} x={-120} y={264} />
        <TextButton name="_btnShop" lan="assembly_shop" width={150} height={44} x={160} y={264} />
        <IconButton name="_btnHelp" icon="iconHelp" width={44} height={44} x={276} y={264} />
        <List
          name="_scrollview"
          width={(CELL.width + GAP) * COLUMNS}
          height={524}
          y={-30}
          space={CELL.height + GAP}
          columns={COLUMNS}
          settings={{ paddintgT: 6 }}
          cell={<UnitCell />}
        />
        <Text name="_labEmpty" lan="assembly_nobody" tint={color.soft} width={400} />
      </Frame>
      <node name="_panel" width={400} height={600} x={424} y={-40} />
    </node>
  </Screen>
);
