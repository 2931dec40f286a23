/*
 * Builds the travel screen: a board that can move beneath fixed controls. The board draws ground,
 * squares and the hero in one group, and gets its squares and decorations as templates to copy.
 * Above it lies a layer with the pit, the dice controls, the blessings and the level, each with a
 * component of its own or worked by `travelPrefab`. Parts that appear on demand start inactive.
 */
import {
  Bar,
  CheckBox,
  color,
  Frame,
  font,
  HelpAndHome,
  IconButton,
  Image,
  ItemIcon,
  Layer,
  Rich,
  Screen,
  Text,
  TextButton,
} from '@kit';
import { travelMap } from '@/economy/travel/board/travelMap';
import { travelMapItem } from '@/economy/travel/board/travelMapItem';
import { travelBlessIcon } from '@/economy/travel/events/travelBlessIcon';
import { travelBlessList } from '@/economy/travel/events/travelBlessList';
import { travelPitIcon } from '@/economy/travel/pit/travelPitIcon';
import { travelExp } from '@/economy/travel/travelExp';
import { travelPrefab } from '@/economy/travel/travelPrefab';
import { Layout, nodesOf, type Piece, part, picture, Skeleton, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { Lamps } from './lamps';

const ART = 'mainScene/img/travelPrefab/';
const SQUARE = { width: 128, height: 90 };
/**
 * Numbers of the pictures `decor_0` to `decor_4`; a sixth picture needs its number here.
 */
const DECORATIONS = [0, 1, 2, 3, 4];
/** From the square at which a decoration is placed to the middle of its field. */
const FREE = 132;
const BLESSING = { width: 60, height: 60 };

/**
 * Template of one square. The contents of `_reward` lie close together over the square as
 * different ways to show what it holds, so `travelMapItem` has to pick among them.
 * `_btnForkChoice` covers the whole square, which makes all of it a target when the way forks. Its
 * arrows share one spot and are turned to 150 and 210 degrees, 30 to either side of straight back.
 */
const square = (
  <node name="travelMapItem" {...SQUARE} is={travelMapItem}>
    <node name="_bg" {...SQUARE}>
      <Sprite />
    </node>
    <Image name="_imgColor" path={`${ART}way`} {...SQUARE} />
    <node name="_reward" {...SQUARE}>
      <node name="_imgIcon" width={56} height={56} y={26}>
        <Sprite />
      </node>
      <node name="_spine" y={12} scaleX={-1}>
        <Skeleton />
      </node>
      <ItemIcon size={46} y={28} />
      <node name="_imgNode" width={60} height={50} y={24}>
        <node name="_imgItem" width={44} height={44}>
          <Sprite />
        </node>
        <Text name="_txtItemNum" size={font.small} bold outline={color.deep} x={16} y={-14} />
      </node>
    </node>
    <node name="_btnForkChoice" {...SQUARE}>
      {part(ButtonScaler)}
      <node name="_nodeForkArrow" width={60} height={60} y={56}>
        <Image name="_arrowUp" path="kit/iconNext" tint={color.accent} width={50} height={50} angle={150} />
        <Image name="_arrowDown" path="kit/iconNext" tint={color.accent} width={50} height={50} angle={210} />
      </node>
    </node>
  </node>
);

/**
 * The pictures lie on top of each other and have no names, so their order alone tells them apart:
 * child 3 is `decor_3`. With `FREE` at 132 and a height of 170, the lower edge is at 47, just
 * above the square's upper edge at 45.
 */
const decoration = (
  <node width={200} height={170}>
    {DECORATIONS.map((i) => (
      <Image path={`${ART}decor_${i}`} width={200} height={170} y={FREE} />
    ))}
  </node>
);

/**
 * Template that `travelBlessList` receives for its icons. The list has a height of 340 and a
 * spacing of 8, so five of them fit: 5 × 60 + 4 × 8 = 332.
 */
const blessing = (
  <Frame name="travelBlessIcon" look="field" {...BLESSING} is={travelBlessIcon}>
    <node name="_imgIcon" width={50} height={50}>
      <Sprite />
    </node>
  </Frame>
);

/**
 * Whatever lies in `_rootLayers` moves as one, and its order is the drawing order: ground, the two
 * content nodes, then the hero. The ground is 2.4 times the screen in both directions, which
 * leaves room to move. `_spineDice` stays outside the group and so keeps its place on the screen.
 * The hero is mirrored by its scale, and `_spineCharge` with it.
 */
const Board = (): Piece => (
  <node name="_travelMap" width={1280} height={720}>
    {part(travelMap, { itemPrefab: nodesOf(square)[0], mapItemPrefab: nodesOf(decoration)[0] })}
    <node name="_rootLayers">
      <node name="_travelMapBg" width={3072} height={1728}>
        <Sprite spriteFrame={picture(`${ART}ground`)} type="tiled" />
      </node>
      <node name="_contentMapItem" />
      <node name="_contentItem" />
      <node name="_nodeHero" scaleX={-1}>
        <Skeleton path="spine/uiSpine/travel_token" />
        <node name="_spineCharge" y={40} active={false}>
          <Skeleton />
        </node>
      </node>
    </node>
    <node name="_spineDice" y={40} active={false}>
      <Skeleton />
    </node>
  </node>
);

/**
 * `_mask` is a child of a node far off centre, so it must be much larger than the screen to cover
 * it. From x = -450 it reaches from -1650 to 750, past both edges at 640. The window inside it
 * opens 11 below the level panel and vanishes with the mask.
 */
const Level = (): Piece => (
  <node name="_travelExp" width={340} height={56} x={-450} y={246} is={travelExp}>
    <Frame name="_progressBar" look="field" width={340} height={56}>
      <Text name="_txtLevel" lan="" bold tint={color.gold} align="left" x={-156} y={10} width={110} />
      <Text name="_txtExp" lan="" size={font.small} align="right" x={156} y={10} width={170} />
      <Bar name="_bar" width={312} height={8} y={-16} />
    </Frame>
    <node name="_mask" width={2400} height={1400} active={false}>
      <Frame look="window" width={340} height={130} y={-104}>
        <Text name="_txtNextLevel" lan="" bold tint={color.gold} y={38} width={300} />
        <Rich name="_txtRichDesc" size={font.small} tint={color.soft} y={-12} width={300} />
      </Frame>
    </node>
  </node>
);

/**
 * This mask is wider than the one of the level because the list is further left: half of 2400 from
 * -586 would end at 614, short of the edge at 640. `_layout` follows the mask and so stays drawn
 * in front of it. It is anchored at its top, so icons fill it downwards.
 */
const Blessings = (): Piece => (
  <node name="_travelBlessList" width={80} height={400} x={-586} y={-10}>
    {part(travelBlessList, { itemPrefab: nodesOf(blessing)[0] })}
    <Text name="_title" lan="travel_blessings" size={font.small} tint={color.soft} y={186} width={90} />
    <node name="_mask" width={2800} height={1600} active={false}>
      <Frame name="_nodeBlessDesc" look="window" width={320} height={80} x={210}>
        <Rich name="_txtDesc" size={font.small} width={290} />
      </Frame>
    </node>
    <node name="_layout" width={80} height={340} anchorY={1} y={170}>
      <Layout type="vertical" spacingY={8} />
    </node>
  </node>
);

/**
 * A small version of the pit dialog: the same lamps at size 24 and the same animation at 0.3, laid
 * over the still picture.
 */
const Pit = (): Piece => (
  <node name="_travelPitIcon" width={250} height={76} x={492} y={240} is={travelPitIcon}>
    <Frame name="_btn" look="panel" width={250} height={76}>
      <Image path={`${ART}pit`} width={56} height={56} x={-88} />
      <Lamps x={26} y={12} size={24} gap={6} />
      <Text lan="travel_pits" size={font.small} tint={color.soft} align="left" x={-44} y={-20} width={90} />
      <Text name="_txtNum" bold tint={color.gold} align="right" x={110} y={-20} />
    </Frame>
    <node name="_spine" x={-88} scaleX={0.3} scaleY={0.3}>
      <Skeleton path="spine/uiSpine/travel_pit" animation="stand" loop />
    </node>
  </node>
);

const DICE = '$bundleRes/public/itemIcon/';

/**
 * `_btnGo` and `_btnStop` have the same place and size, so one takes the other's place as travel
 * starts and stops. If both were visible, the later one would cover the first.
 */
const Controls = (): Piece => (
  <node x={400} y={-270} width={420} height={120}>
    <TextButton name="_btnGo" lan="travel_go" kind="main" width={190} height={72} x={110} y={-16} />
    <TextButton name="_btnStop" lan="travel_stop" kind="danger" width={190} height={72} x={110} y={-16} />
    <CheckBox name="_btnAuto" lan="travel_auto" x={32} y={48} />
    <IconButton name="_btnSpecial" icon={`${DICE}die_gold`} width={72} height={72} x={-56} y={-16}>
      <Text name="_labSpecial" size={font.small} bold outline={color.deep} align="right" x={32} y={-24} />
    </IconButton>
    <Frame look="field" width={150} height={44} x={-190} y={-16}>
      <Image path={`${DICE}die_white`} width={40} height={40} x={-54} />
      <Text name="_labDice" bold x={-4} width={64} />
      <IconButton name="_btnBuy" icon="iconPlus" width={36} height={36} x={52} />
    </Frame>
  </node>
);

/**
 * The board comes first so that the controls are drawn over it. Within the layer `Blessings` and
 * `Level` come last, which lets their masks cover the buttons before them.
 */
export default (
  <Screen title="14_travel_1" background="public/img/bg/land" bar={<HelpAndHome />} is={travelPrefab}>
    <Board />
    <Layer name="_controls">
      <Pit />
      <Controls />
      <TextButton name="_btnTrader" lan="travel_trader" width={150} height={52} x={542} y={164} />
      <TextButton name="_btnLvReward" lan="travel_lvReward" kind="main" width={150} height={52} x={-190} y={246} />
      <Text
        name="_labFork"
        lan=""
        size={font.head}
        bold
        tint={color.accent}
        outline={color.deep}
        y={-200}
        width={700}
      />
      <Blessings />
      <Level />
    </Layer>
  </Screen>
);
