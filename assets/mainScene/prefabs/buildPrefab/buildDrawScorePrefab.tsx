/*
 * Shows the points dialog: a looping animation behind the points icon, a hint above them, and the
 * number and the button below.
 */
import { color, Dialog, font, Image, Text, TextButton } from '@kit';
import { buildDrawScorePrefab } from '@/economy/draws/points/buildDrawScorePrefab';
import { Skeleton } from '@/engine';

/**
 * The spine is written before the icon because later siblings draw on top, and the two nearly
 * share a centre, at y 26 and 28.
 */
export default (
  <Dialog title="draws_points" width={620} height={460} stays is={buildDrawScorePrefab}>
    <node name="_spine" y={26} scaleX={0.85} scaleY={0.85}>
      <Skeleton path="spine/uiSpine/recruit_points" animation="run" loop />
    </node>
    <Image path="$bundleRes/public/itemIcon/core_points" width={110} height={110} y={28} />
    <Text lan="draws_pointsText" size={font.small} tint={color.soft} y={136} width={540} />
    <Text name="_labNum" size={font.title} bold tint={color.gold} y={-86} />
    <TextButton name="_btn" lan="4_wish59" kind="main" size={font.head} width={240} height={62} y={-152} />
  </Dialog>
);
