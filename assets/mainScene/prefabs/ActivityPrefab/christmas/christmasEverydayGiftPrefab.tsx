/*
 * Shows the daily Christmas gift as a box on a glow, with a button to open it and another for its
 * rewards.
 */
import { color, Dialog, font, IconButton, Image, Text, TextButton } from '@kit';
import { christmasEverydayGiftPrefab } from '@/activities/festival/panels/gifts/randomGift';
import { part, UIOpacity } from '@/engine';

/**
 * UIOpacity sits on _imgGift, so fading the box leaves the glow as it is. _labDone has the open
 * button's place at y = -160 and is off at first.
 */
export default (
  <Dialog title="city_dailyGift" width={560} height={460} is={christmasEverydayGiftPrefab}>
    <Image path="kit/glow" tint={{ ...color.gold, a: 120 }} width={260} height={230} y={26} />
    <node name="_imgGift" width={150} height={150} y={30}>
      {part(UIOpacity)}
      <Image path="$bundleRes/public/itemIcon/box_festival" width={150} height={150} />
    </node>
    <Text lan="christmas_gift_text" size={font.small} tint={color.soft} y={124} width={460} />
    <IconButton name="_btnRewards" icon="iconHelp" width={52} height={52} x={150} y={-40} />
    <TextButton name="_btnOpen" lan="christmas_gift_open" kind="main" width={220} height={60} y={-160} />
    <Text name="_labDone" lan="" size={font.body} tint={color.good} y={-160} width={440} active={false} />
  </Dialog>
);
