/*
 * Lays out the dialog in which heroes are chosen for a dispatch. The left panel states the job:
 * its name, its item, up to four conditions and the cost. On the right, a race filter stands over
 * a grid of hero cards, and a centred strip below holds a second list of the same cards. Both
 * lists use one Card template, so a change to the card shows in both places.
 */
import { color, Dialog, Frame, font, HeroIcon, Image, ItemIcon, Line, List, RaceChoices, Text, TextButton } from '@kit';
import { dispatchCardItem } from '@/economy/dispatch/dispatchCardItem';
import { dispatchDetailsPrefab } from '@/economy/dispatch/dispatchDetailsPrefab';
import { type Piece, Sprite } from '@/engine';

/**
 * Shrinks the whole hero icon, with everything inside it, to suit the small card; a new card size
 * needs a new scale too.
 */
const SCALE = 0.62;
/**
 * Steps of both lists derive from this: rows of the grid are 130 + 8 = 138 apart, so its height of
 * 278 shows two full rows, and cards of the strip are 100 + 10 = 110 apart, so its width of 660
 * shows six.
 */
const CARD = { width: 100, height: 130 };

/**
 * The order of the children is the order of drawing: the touch field lies at the bottom, then the
 * hero, then the half transparent shade with the tick. Hero and shade start inactive, so a card
 * looks like an empty field until something switches them on.
 */
const Card = () => (
  <node name="dispatchCardItem" {...CARD} is={dispatchCardItem}>
    <Frame name="_btn_select" look="field" {...CARD} />
    <HeroIcon scaleX={SCALE} scaleY={SCALE} active={false} />
    <Image name="_img_select" path="kit/white" tint={{ ...color.deep, a: 150 }} {...CARD} active={false}>
      <Image path="kit/iconCheck" width={44} height={44} tint={color.good} />
    </Image>
  </node>
);

/** One condition: its picture while it is unmet, another once it is met, and how far it is. */
const Place = ({ name, x, y }: { name: string; x: number; y: number }): Piece => (
  <Frame name={name} look="row" width={140} height={92} x={x} y={y}>
    <Image name="star1" path="kit/star" tint={color.line} width={44} height={44} y={16} active={false} />
    <Image name="star2" path="kit/star" tint={color.gold} width={44} height={44} y={16} active={false} />
    <node name="race1" width={44} height={44} y={16} active={false}>
      <Sprite color={{ ...color.white, a: 90 }} />
    </node>
    <node name="race2" width={44} height={44} y={16} active={false}>
      <Sprite />
    </node>
    <Text name="str" size={font.small} bold y={-26} width={110} />
    <Image name="img2" path="kit/iconCheck" tint={color.good} width={24} height={24} x={50} y={28} active={false} />
  </Frame>
);

/**
 * Shared by the three buttons at the foot, which add only their own x. They stand 216 apart and
 * are 200 wide, which leaves 16 between them, and the middle one is at x 176 like the lists above.
 */
const button = { width: 200, height: 56, y: -276 };

/**
 * Positions inside the left panel count from the panel's own centre, not from the dialog's. The
 * conditions form a grid of two by two with steps of 152 and 100, so their frames of 140 by 92 do
 * not touch. The pictures in each condition share one spot and start inactive, so whoever fills a
 * condition has to switch on the fitting one.
 */
export default (
  <Dialog title="dispatch_choose" width={1120} height={660} is={dispatchDetailsPrefab}>
    <Frame look="row" width={340} height={560} x={-372} y={-28}>
      <Text name="_textName" lan="" size={font.head} bold y={248} width={310} />
      <ItemIcon size={92} y={176} />
      <Text lan="dispatch_needs" size={font.small} tint={color.soft} y={104} width={300} />
      <node name="_layout2" width={300} height={200}>
        <Place name="_node" x={-76} y={36} />
        <Place name="_node1" x={76} y={36} />
        <Place name="_node2" x={-76} y={-64} />
        <Place name="_node3" x={76} y={-64} />
      </node>
      <Text lan="dispatch_cost" size={font.small} tint={color.soft} y={-142} width={300} />
      <Frame look="row" width={220} height={44} y={-178}>
        <node name="_freshMoneySp" width={44} height={44} x={-84}>
          <Sprite />
        </node>
        <Text name="_freshMoney" bold x={18} width={150} />
      </Frame>
    </Frame>
    <RaceChoices name="_races" toggle="race" room={46} x={12} y={236} />
    <List
      name="_scrollview"
      width={700}
      height={278}
      space={CARD.height + 8}
      columns={6}
      x={176}
      y={68}
      cell={<Card />}
    />
    <Line width={700} x={176} y={-82} />
    <List
      name="_scrollview1"
      width={660}
      height={CARD.height}
      space={CARD.width + 10}
      horizontal
      settings={{ center: true }}
      x={176}
      y={-156}
      cell={<Card />}
    />
    <TextButton name="_btn_cancel" lan="3_common1" {...button} x={-40} />
    <TextButton name="_btn_autoAdd" lan="dispatch_autoAdd" {...button} x={176} />
    <TextButton name="_btn_dispatch" lan="dispatch_go" kind="main" {...button} x={392} />
  </Dialog>
);
