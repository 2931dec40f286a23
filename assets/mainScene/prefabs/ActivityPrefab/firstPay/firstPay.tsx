/*
 * Builds the first payment dialog, with one row of items per reward and an action area at the
 * bottom. The claim button, the recharge button and the `_labNext` text share y -264, so they are
 * alternatives. The dialog carries two behaviours, its own component and `unfolding`.
 */
import { color, Dialog, Frame, font, ItemIcon, List, Rich, Text, TextButton, unfolding } from '@kit';
import { firstPay } from '@/economy/gifts/firstPay/firstPay';
import { firstPayItem } from '@/economy/gifts/firstPay/firstPayItem';

/**
 * The list's pitch of 107 leaves 7 between rows, so four rows fit in its height of 430.
 */
const ROW = { width: 700, height: 100 };

/**
 * Order matters here: `_cover` comes after the texts and items so that it dims them, and
 * `_claimed` comes after the cover so that it stays bright. `_labText` and `_richText` share a
 * position and would overlap if both held text.
 */
const row = (
  <Frame name="firstPayItem" look="row" {...ROW} is={firstPayItem}>
    <Text name="_labText" lan="" size={font.body} bold align="left" x={-326} width={230} />
    <Rich name="_richText" align="left" x={-326} width={230} />
    <List
      name="_items"
      horizontal
      width={400}
      height={88}
      x={130}
      space={92}
      cell={<ItemIcon name="itemIconPrefab" size={82} />}
    />
    <Frame name="_cover" look="row" tint={{ ...color.deep, a: 165 }} {...ROW} />
    <Text name="_claimed" lan="activity_claimed" size={font.head} bold tint={color.good} x={270} width={140} />
  </Frame>
);

export default (
  <Dialog title="firstPay_title" width={780} height={620} is={[firstPay, unfolding]}>
    <Text lan="firstPay_text" size={font.small} tint={color.gold} y={226} width={640} />
    <List name="_scrollview" width={ROW.width} height={430} space={107} y={-12} cell={row} />
    <TextButton name="_btnReceive" lan="activity_claim" kind="main" width={240} height={58} y={-264} />
    <TextButton name="_btnGo" lan="recharge_title" kind="main" width={240} height={58} y={-264} />
    <Text name="_labNext" lan="firstPay_next" size={font.body} tint={color.gold} y={-264} width={640} />
  </Dialog>
);
