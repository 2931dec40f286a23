/*
 * Provides the deal card and the row of deals that the daily gift and daily recharge screens
 * share. `Deals` repeats the given cell sideways and puts a bundle bar beneath it, while `Deal`
 * wraps its children with an item grid and a claim button. Both use the names `_scrollview` and
 * `_btn_receive`, so a search by name has to start from the right parent.
 */
import { color, Frame, font, Image, ItemIcon, List, PAGE, Text, TextButton } from '@kit';
import type { NodeProps, Piece } from '@/engine';

/**
 * Spread after the caller's props in `Deal`, so a width or height passed in is overridden. The
 * row's pitch of 238 is this width plus 14.
 */
export const DEAL = { width: 224, height: 330 };

/** A daily deal. */
export const Deal = ({ children, ...props }: NodeProps): Piece => (
  <Frame look="row" {...props} {...DEAL}>
    {children}
    <List
      name="_scrollview"
      width={192}
      height={186}
      y={-7}
      space={92}
      columns={2}
      cell={<ItemIcon name="itemIconPrefab" size={84} />}
    />
    <TextButton name="_btn_receive" label="_label" lan="" kind="main" width={176} height={50} y={-132} />
    <Text name="_imgNullBg" lan="dailyGift_taken" size={font.body} bold tint={color.good} y={-132} width={180} />
    <Image name="_img_red" path="kit/dot" width={22} height={22} x={86} y={-110} />
  </Frame>
);

/** The deals side by side, and below them what they cost together. */
export const Deals = ({ cell }: { cell: Piece }): Piece => (
  <>
    <List
      name="_scrollview"
      horizontal
      width={PAGE.width - 50}
      height={DEAL.height}
      y={42}
      space={DEAL.width + 14}
      cell={cell}
    />
    <Frame name="_receive_node" look="row" width={PAGE.width - 60} height={80} y={-186}>
      <Text lan="dailyGift_bundle" size={font.head} bold tint={color.gold} align="left" x={-440} width={350} />
      <Text name="_label2" lan="" size={font.small} tint={color.soft} align="right" x={-10} width={170} />
      <Text name="_label1" lan="" size={font.head} bold tint={color.gold} x={100} width={150} />
      <TextButton name="_btn_receive" lan="8_dailyGift_3" kind="main" width={220} height={54} x={330} />
    </Frame>
  </>
);
