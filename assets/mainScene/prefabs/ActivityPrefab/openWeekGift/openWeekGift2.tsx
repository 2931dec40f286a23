/*
 * Lays out the special week gift: two framed rows of items on the left, and the best items with
 * the purchase button on the right. The left rows come from one small component used twice, while
 * the best items have a larger cell with a glow and a name.
 */
import { ActivityPage, color, Frame, font, Image, ItemIcon, List, Text, TextButton } from '@kit';
import { openspecialGiftItem } from '@/activities/open_server/weekGift/openspecialGiftItem';
import { openWeekGift2 } from '@/activities/open_server/weekGift/openWeekGift2';

/**
 * Size of one best item; the list is two of these wide, 400, so two show at once.
 */
const BEST = { width: 200, height: 210 };

const best = (
  <node name="openspecialGiftItem" {...BEST} is={openspecialGiftItem}>
    <Image path="kit/glow" tint={{ ...color.gold, a: 140 }} width={230} height={210} y={20} />
    <ItemIcon size={130} y={20} />
    <Text name="_name" lan="" size={font.body} bold y={-78} width={BEST.width - 10} height={56} />
  </node>
);

/**
 * A titled frame around a horizontal item list. name becomes the list's node name, so the two uses
 * must differ. The spacing of 92 leaves 8 between icons of 84, and four whole icons fit in the
 * width of 410.
 */
const Items = ({ name, title, y }: { name: string; title: string; y: number }) => (
  <Frame look="row" width={440} height={150} x={-240} y={y}>
    <Text lan={title} size={font.small} bold tint={color.accent} align="left" x={-206} y={52} width={400} />
    <List
      name={name}
      horizontal
      width={410}
      height={90}
      y={-16}
      space={92}
      cell={<ItemIcon name="itemIconPrefab" size={84} />}
    />
  </Frame>
);

/**
 * The rows stand at y 100 and -76; at a height of 150 that leaves 26 between them.
 */
export default (
  <ActivityPage title="openWeekGift2_title" text="openWeekGift2_text" time="_timeCoutdown" is={openWeekGift2}>
    <Items name="_now" title="openWeekGift2_now" y={100} />
    <Items name="_mail" title="openWeekGift2_mail" y={-76} />
    <List
      name="_best"
      horizontal
      width={BEST.width * 2}
      height={BEST.height}
      x={240}
      y={70}
      space={BEST.width}
      settings={{ center: true }}
      cell={best}
    />
    <TextButton name="_btn_buy" label="_buy_text" lan="" kind="main" width={230} height={62} x={240} y={-110} />
    <Text name="_btn_buy1" lan="weekCard_bought" size={font.head} bold tint={color.good} x={240} y={-110} width={230} />
  </ActivityPage>
);
