/*
 * Lays out the main draw page. The _content node holds the senior pool, an empty _panels node, the
 * tabs, the points box and the skip option; the bars at the top lie outside it. Since UIOpacity
 * sits on _content, fading it takes the pools and tabs along and leaves the background and the
 * bars as they are. Siblings draw in the order written, so whatever is put into _panels covers the
 * senior pool but stays behind the tabs.
 */
import {
  Bar,
  ChosenBackground,
  color,
  DrawButton,
  Fill,
  Frame,
  font,
  IconButton,
  Image,
  ItemIcon,
  ItemNum,
  List,
  Row,
  Text,
} from '@kit';
import { buildPrefab } from '@/economy/draws/buildPrefab';
import { buildPrefabTab } from '@/economy/draws/buildPrefabTab';
import { buildSenior } from '@/economy/draws/senior/buildSenior';
import { BlockInput, Button, type Piece, part, Skeleton, Sprite, UIOpacity, Widget } from '@/engine';
import { Reminder } from '@/player/Reminder';
import { ClearOfNotch } from '@/ui/screens/ClearOfNotch';
import { ScoreExchange } from './buildScoreExchangePrefab';

const SIZE = { width: 1280, height: 720 };
/**
 * The tab list steps by TAB.height + 12 = 104, so a new height here also moves the tabs apart.
 */
const TAB = { width: 216, height: 92 };
const WISH = { width: 92, height: 92 };

/**
 * The dark layer over _bg0 keeps the texts readable on the picture. The select frame is 6 larger
 * than the tab, so it stands out by 3 on each side.
 */
const tab = (
  <node name="buildPrefabTab" {...TAB} is={buildPrefabTab}>
    <node name="_bg0" {...TAB}>
      <Sprite />
    </node>
    <Image path="kit/white" tint={{ ...color.deep, a: 110 }} {...TAB} />
    <Text name="_labName" lan="" size={font.body} bold outline={color.deep} align="left" x={-96} y={22} width={180} />
    <Text name="_labDesc" lan="" size={font.tiny} outline={color.deep} align="left" x={-96} y={-6} width={180} />
    <Text name="_label" lan="draws_popular" size={font.tiny} bold tint={color.gold} align="right" x={98} y={-32} />
    <Frame name="_bg1" look="select" tint={color.accent} width={TAB.width + 6} height={TAB.height + 6} />
    <node name="_redRoot" {...TAB}>
      {part(Reminder)}
    </node>
  </node>
);

/**
 * The place goes into the node names, so place 2 gives _item2, _wishPlus2, _wishIcon2 and
 * _wishHit2, and the places don't clash in one tree. By their order the plus lies under the icon
 * and the check mark over it.
 */
const Wish = ({ place, x }: { place: number; x: number }): Piece => (
  <Frame name={`_item${place}`} look="slot" tint={color.gold} {...WISH} x={x} y={-14}>
    {part(Button)}
    <Image name={`_wishPlus${place}`} path="kit/iconPlus" tint={color.soft} width={36} height={36} />
    <ItemIcon name={`_wishIcon${place}`} size={84} />
    <Image name={`_wishHit${place}`} path="kit/iconCheck" tint={color.good} width={46} height={46} />
  </Frame>
);

/**
 * The wishes are 92 wide and 104 apart, which leaves gaps of 12 and puts the outer edges at 150,
 * inside the frame's 168. The draw buttons stand 230 apart, and the free label belongs to the
 * first of them.
 */
const Senior = (): Piece => (
  <node name="_senior" {...SIZE} is={buildSenior}>
    <Image path="mainScene/img/buildPrefab/light" tint={{ ...color.accent, a: 120 }} width={760} height={760} x={70} />
    <node name="_hero" width={580} height={580} x={70} y={10}>
      <Sprite />
    </node>
    <Frame name="_informationBg" look="row" width={300} height={104} x={-224} y={-56}>
      <Text name="_drawcardNum" lan="" size={font.small} bold width={276} y={26} />
      <Bar name="_progress" width={260} height={12} y={-4} tint={color.gold} />
      <Text name="_progressNum" size={font.small} tint={color.soft} y={-30} />
    </Frame>
    <Frame look="row" width={336} height={156} x={452} y={208}>
      <Text lan="4_wish36" size={font.small} bold tint={color.gold} y={56} />
      <Wish place={1} x={-104} />
      <Wish place={2} x={0} />
      <Wish place={3} x={104} />
    </Frame>
    <Frame name="_btnBless" look="row" width={336} height={64} x={452} y={86}>
      {[part(Button), part(Reminder)]}
      <Text lan="4_wish37" size={font.small} bold tint={color.accent} align="left" x={-150} />
      <Text name="_labBless" size={font.small} bold align="right" x={150} />
    </Frame>
    <DrawButton name="_wishOne" lan="4_wish61" money="_oneMoney" icon="_oneSp" x={-40} y={-282}>
      {part(Reminder)}
      <Text name="_labFree" lan="" size={font.body} bold tint={color.good} outline={color.deep} y={50} width={190} />
    </DrawButton>
    <DrawButton name="_wishTen" lan="4_wish60" money="_tenMoney" icon="_tenSp" isMain x={190} y={-282}>
      {part(Reminder)}
    </DrawButton>
    <DrawButton name="_wish100" lan="draws_hundred" money="_100Money" icon="_100Sp" x={420} y={-282}>
      {part(Reminder)}
    </DrawButton>
  </node>
);

/**
 * Anchor and widget work as a pair: anchorX 0 with left 0, and anchorX 1 with right 0, make the
 * children's x count from the outer edge of the bar. So the title starts 92 in from the left, and
 * the row ends 20 short of the right.
 */
const bars = (
  <>
    <node name="_topLeft" width={420} height={72} anchorX={0}>
      <Widget left={0} top={0} />
      {part(ClearOfNotch)}
      <IconButton name="_btnBack" icon="iconBack" x={48} />
      <Text lan="draws_title" size={font.title} bold align="left" x={92} />
    </node>
    <node name="_topRight" width={600} height={72} anchorX={1}>
      <Widget right={0} top={0} />
      {part(ClearOfNotch)}
      <Row gap={12} anchorX={1} x={-20}>
        <node name="_btnRecommended" width={48} height={48}>
          {part(Reminder)}
          <IconButton name="recommended" icon="iconStar" width={48} height={48} />
        </node>
        <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} />
        <ItemNum name="_itemNumGold" />
        <ItemNum name="_itemNumDiamond" />
        <IconButton name="_btnHome" icon="iconHome" width={48} height={48} />
      </Row>
    </node>
  </>
);

/**
 * BlockInput keeps touches from reaching what lies behind the page. _collectSpine starts inactive
 * and comes last, so it plays over the bars too. In the skip option one Button wraps box, mark and
 * label, and the mark is a node of its own that can be hidden while the box stays.
 */
export default (
  <node {...SIZE} is={buildPrefab}>
    <Fill />
    <BlockInput />
    <ChosenBackground />
    <node name="_content" {...SIZE}>
      <UIOpacity />
      <Senior />
      <node name="_panels" {...SIZE} />
      <Frame look="row" width={236} height={600} x={-514} y={-40} />
      <List name="_tabs" width={TAB.width + 20} height={582} x={-514} y={-40} space={TAB.height + 12} cell={tab} />
      <ScoreExchange name="_buildScoreExchangePrefab" x={-310} y={-246} />
      <node name="_tipLayer" width={240} height={40} x={-264} y={-334}>
        <node name="_gou" width={240} height={40}>
          {part(Button)}
          <Image path="kit/box" width={30} height={30} x={-102} />
          <Image name="_gou_sel" path="kit/iconCheck" width={24} height={24} x={-102} />
          <Text lan="draws_skip" size={font.small} align="left" x={-80} />
        </node>
      </node>
    </node>
    {bars}
    <node name="_collectSpine" active={false}>
      <Skeleton path="spine/uiSpine/recruit_comet" animation="run" loop />
    </node>
  </node>
);
