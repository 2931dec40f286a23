/*
 * Builds a popup window that advertises running events, with tabs on the left and one of five
 * layouts on the right. Offer is the shared shell with the picture, the time and the buttons, and
 * each layout fills it with small parts such as Title, Words and Rewards. The same node names
 * appear in several layouts, which works because each layout is a node of its own with its own
 * component. All layouts start inactive, so one has to be switched on before anything shows beside
 * the tabs.
 */
import {
  Backdrop,
  Bar,
  color,
  Fill,
  Frame,
  font,
  IconButton,
  Image,
  ItemIcon,
  List,
  NeedNum,
  Rich,
  Row,
  Text,
  TextButton,
  TickedItem,
} from '@kit';
import { funPopUp } from '@/activities/general/funPopUp/funPopUp';
import { funPopUpItemPrefab } from '@/activities/general/funPopUp/funPopUpItemPrefab';
import { funPopUpNode1 } from '@/activities/general/funPopUp/funPopUpNode1';
import { funPopUpNode2 } from '@/activities/general/funPopUp/funPopUpNode2';
import { funPopUpNode3 } from '@/activities/general/funPopUp/funPopUpNode3';
import { funPopUpNode4 } from '@/activities/general/funPopUp/funPopUpNode4';
import { funPopUpNode5 } from '@/activities/general/funPopUp/funPopUpNode5';
import { funPopUpRewardItem } from '@/activities/general/funPopUp/funPopUpRewardItem';
import { BlockInput, Mask, type Parts, type Piece, picture, Sprite } from '@/engine';

/**
 * An offer is 32 lower than the window, which leaves 16 above and below it.
 */
const WINDOW = { width: 1180, height: 600 };
/**
 * Tabs stand 62 + 8 = 70 apart. At x -474 their right edge is at -376, and the offers begin at 109
 * - 465 = -356, so 20 stays free between them.
 */
const TAB = { width: 196, height: 62 };
/**
 * The mask cuts the background to this size. The picture is 1230 wide, so 150 is hidden on each
 * side.
 */
const OFFER = { width: 930, height: 568 };
/**
 * The common left edge of the texts, counted from the centre of an offer: -465 + 36 = -429. It
 * suits texts aligned left; a centred node needs half its width added.
 */
const LEFT = -OFFER.width / 2 + 36;
/** The bar below the days ends each step under one of them. */
const DAY = 127;
/**
 * Seven days of 127 make 889, which fits inside the 930 of an offer.
 */
const DAYS = 7;

/**
 * The texts for the chosen and the other state share one spot, and both are on here, so one has to
 * be hidden. The sliced border keeps a strip of 6 at its true width while the rest of the picture
 * stretches with the tab.
 */
const tab = (
  <Frame name="funPopUpItemPrefab" look="row" {...TAB} is={funPopUpItemPrefab}>
    <node name="_on" {...TAB}>
      <Sprite spriteFrame={picture('kit/tabSide')} type="sliced" border={[6, 0, 0, 0]} />
      <Text name="_labOn" lan="" bold width={168} />
    </node>
    <Text name="_labOff" lan="" tint={color.soft} width={168} />
  </Frame>
);

/**
 * What a layout passes to the shared shell.
 */
interface OfferProps {
  /**
   * Becomes the end of the node's name, so 1 gives _node1; it has to be different for each offer.
   */
  layout: number;
  /**
   * The component that drives this layout, attached to the offer's own node.
   */
  is: Parts;
  /**
   * Only the name of the picture; the folder public/img/bg is put before it.
   */
  background: string;
  /**
   * Drawn over the picture but under the time and the buttons, which come later and so stay
   * visible and within reach.
   */
  children: Piece;
}

/** What all layouts have: a picture, the time that is left, and the way there. */
const Offer = ({ layout, is, background, children }: OfferProps): Piece => (
  <node name={`_node${layout}`} {...OFFER} x={109} active={false} is={is}>
    <node name="view" {...OFFER}>
      <Mask />
      <Image
        path={`public/img/bg/${background}`}
        width={1230}
        height={OFFER.height}
        tint={{ r: 140, g: 150, b: 165, a: 255 }}
      />
    </node>
    {children}
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} align="left" x={LEFT} y={-246} width={420} />
    <TextButton name="_btnGo" lan="activity_go" kind="main" width={200} x={336} y={-240} />
    <IconButton name="_btnClose" icon="iconClose" width={46} height={46} x={428} y={248} />
  </node>
);

/**
 * Takes y 196 to 256, so the text below it has to start under 196.
 */
const Title = (): Piece => (
  <Text
    name="_labTitle"
    lan=""
    size={40}
    bold
    outline={color.deep}
    align="left"
    x={LEFT}
    y={226}
    width={600}
    height={60}
  />
);

/**
 * The anchor is at the top, so the text grows downwards from y + 30. With the default of 150 it
 * runs from 180 down to 90, and with 60 from 90 down to 0. Text beyond the height of 90 is cut off
 * and not shrunk.
 */
const Words = ({ y = 150 }: { y?: number }): Piece => (
  <Text
    name="_labDes"
    lan=""
    align="left"
    verticalAlign="top"
    outline={color.deep}
    anchorY={1}
    x={LEFT}
    y={y + 30}
    width={480}
    height={90}
    overflow="clamp"
  />
);

/**
 * Rich text, so parts of one line can have their own colour or size. The y has no default, because
 * each layout has different parts around it.
 */
const Hint = ({ y }: { y: number }): Piece => <Rich name="_labDes2" align="left" x={LEFT} y={y} width={640} />;

/**
 * Icons of 92 at a step of 108 leave 16 between them, and seven full steps fit into the list's
 * 840. More rewards scroll sideways.
 */
const Rewards = (): Piece => (
  <Frame look="row" width={OFFER.width - 56} height={148} y={-118}>
    <Text lan="funPopUp_rewards" size={font.small} tint={color.accent} align="left" x={LEFT + 6} y={54} />
    <List
      name="_items"
      width={OFFER.width - 90}
      height={100}
      y={-12}
      space={108}
      horizontal
      cell={<ItemIcon name="itemIconPrefab" size={92} />}
    />
  </Frame>
);

/**
 * The plate with the number is at y -56, the same height as the progress bar in SevenDays, so it
 * sits on the bar like a marker.
 */
const day = (
  <node name="funPopUpRewardItem" width={DAY} height={150} is={funPopUpRewardItem}>
    <TickedItem name="_itemIconGouPrefab" y={20} />
    <Frame look="plate" border={8} tint={color.gold} width={40} height={26} y={-56}>
      <Text name="_labDay" size={font.small} bold tint={color.dark} width={34} />
    </Frame>
  </node>
);

/**
 * The bar comes before the list, so the day plates are drawn over it. Bar and list have the same
 * width, which keeps progress and days in line; change DAY or DAYS and both follow.
 */
const SevenDays = (): Piece => (
  <node name="days" width={DAY * DAYS} height={190} y={-92}>
    <Bar name="_progress" width={DAY * DAYS} height={10} y={-56} tint={color.gold} />
    <List name="_days" width={DAY * DAYS} height={150} space={DAY} horizontal cell={day} />
  </node>
);

/**
 * An empty sprite whose picture is set later through the node's name. The width can differ because
 * the grade needs a wider picture, 70 instead of 44.
 */
const icon = (name: string, width = 44): Piece => (
  <node name={name} width={width} height={44}>
    <Sprite />
  </node>
);

/**
 * The hero comes first, so title, location and icons are drawn over it where they meet. The title
 * is part of this block, so the layout that uses it must not add another.
 */
const Unit = (): Piece => (
  <node name="_unit" {...OFFER}>
    <node name="_hero" width={520} height={540} x={190} y={-10}>
      <Sprite />
    </node>
    <Title />
    <Text name="_labLocation" lan="" tint={color.accent} align="left" x={LEFT} y={182} width={420} />
    <Row gap={10} x={LEFT + 76} y={134}>
      {icon('_race')}
      {icon('_job')}
      {icon('_grade', 70)}
    </Row>
  </node>
);

/**
 * The backdrop stops touches from going through to the screen behind, and the window stops those
 * on its own area from reaching the backdrop. The number in layout must match the component beside
 * it. In the fifth layout Words moves down to y 60, because the row of icons in Unit reaches down
 * to 112 and the text then starts at 90.
 */
export default (
  <node width={1280} height={720} is={funPopUp}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_main" look="window" {...WINDOW}>
      <BlockInput />
      <List name="_tabs" width={TAB.width} height={OFFER.height} x={-474} space={TAB.height + 8} cell={tab} />
      <Offer layout={1} is={funPopUpNode1} background="city">
        <Title />
        <Words />
        <Rewards />
      </Offer>
      <Offer layout={2} is={funPopUpNode2} background="hangar">
        <Title />
        <Hint y={150} />
        <SevenDays />
      </Offer>
      <Offer layout={3} is={funPopUpNode3} background="station">
        <Title />
        <Words />
        <Hint y={100} />
        <Rewards />
      </Offer>
      <Offer layout={4} is={funPopUpNode4} background="orbit">
        <Title />
        <Hint y={150} />
        <NeedNum x={LEFT + 60} y={60} />
        <Rewards />
      </Offer>
      <Offer layout={5} is={funPopUpNode5} background="arena">
        <Unit />
        <Words y={60} />
      </Offer>
    </Frame>
  </node>
);
