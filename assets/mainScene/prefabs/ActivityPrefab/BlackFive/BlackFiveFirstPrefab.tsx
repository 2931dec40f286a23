/*
 * Page that advertises a recharge gift, with one button to go there; its texts are fixed.
 */
import { ActivityPage, color, Frame, font, Image, Text, TextButton } from '@kit';
import { BlackFiveFirstPrefab } from '@/activities/festival/panels/diamonds/BlackFiveFirstPrefab';

/**
 * The order is the order of drawing: the glow must come before the gift box to lie behind it. The
 * box ends at y -45 and the plate starts at -58, so they stay apart.
 */
export default (
  <ActivityPage title="diaRecharge_title" text="diaRecharge_text" time="_timeCoutdown" is={BlackFiveFirstPrefab}>
    <Image path="kit/glow" tint={{ ...color.gold, a: 120 }} width={620} height={400} y={50} />
    <Image path="$bundleRes/public/itemIcon/box_gift" width={230} height={230} y={70} />
    <Frame look="plate" border={8} tint={{ ...color.deep, a: 215 }} width={620} height={64} y={-90}>
      <Text lan="diaRecharge_gift" size={font.head} bold tint={color.gold} width={600} />
    </Frame>
    <TextButton name="_btnGo" lan="diaRecharge_go" kind="main" width={250} height={64} y={-186} />
  </ActivityPage>
);
