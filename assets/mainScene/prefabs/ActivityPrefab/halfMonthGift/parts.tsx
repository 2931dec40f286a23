/*
 * Holds the pieces that the half-month pages and dialogs share. `PackDays` lists cards made from
 * `fixed`, which in turn wears `DayCover`; `PackRewards` puts a grid under a title. Both spread
 * the caller's props first and set their size afterwards, so a caller can place them but not
 * change the height, and a width counts for `PackDays` alone.
 */
import { Claimed, color, Frame, font, Image, ItemIcon, ItemList, List, Text } from '@kit';
import { halfMonthGiftPreviewScrollview } from '@/economy/gifts/halfMonth/halfMonthGiftPreviewScrollview';
import { halfMonthGiftScrollview } from '@/economy/gifts/halfMonth/halfMonthGiftScrollview';
import { halfMonthItem2 } from '@/economy/gifts/halfMonth/halfMonthItem2';
import type { NodeProps, Piece } from '@/engine';

/**
 * Card, cover and list all use this height, so they have to change together.
 */
export const DAY_HEIGHT = 164;

/** Lies over a day: it is claimed, or still to come. */
export const DayCover = ({ width }: { width: number }): Piece => (
  <>
    <Frame name="_overlay" look="row" tint={{ ...color.deep, a: 150 }} width={width} height={DAY_HEIGHT} />
    <Claimed name="_tick" width={84} height={84} y={-4} />
    <Text name="_claimed" lan="activity_claimed" size={font.tiny} tint={color.good} y={-68} width={100} />
  </>
);

/**
 * `_btnReceive` comes last and spans the whole card, so a press anywhere on it can count, not just
 * on the icon.
 */
const fixed = (
  <Frame name="halfMonthItem2" look="row" width={112} height={DAY_HEIGHT} is={halfMonthItem2}>
    <Text name="_day" lan="" size={font.small} bold y={62} width={100} />
    <ItemIcon size={78} y={-4} />
    <DayCover width={112} />
    <Image name="_red" path="kit/dot" width={22} height={22} x={44} y={70} />
    <node name="_btnReceive" width={112} height={DAY_HEIGHT} />
  </Frame>
);

/** The days of a pack side by side. */
export const PackDays = ({ width = 700, ...props }: NodeProps): Piece => (
  <node {...props} width={width} height={DAY_HEIGHT} is={halfMonthGiftPreviewScrollview}>
    <List name="_scrollview" horizontal width={width} height={DAY_HEIGHT} space={120} cell={fixed} />
  </node>
);

/** Rewards below a title. */
export const PackRewards = (props: NodeProps): Piece => (
  <node {...props} width={440} height={200} is={halfMonthGiftScrollview}>
    <Text name="_title" lan="" size={font.body} bold tint={color.gold} y={84} width={400} />
    <ItemList columns={5} lines={2} size={74} y={-16} />
  </node>
);
