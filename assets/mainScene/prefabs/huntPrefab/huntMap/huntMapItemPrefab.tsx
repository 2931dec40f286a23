/*
 * One event on the hunt map: an icon with its name, plus a gold frame and a check mark that start
 * hidden. The glow's tint is a copy of the palette colour with its own alpha.
 */
import { color, font, Image, Text } from '@kit';
import { Sprite } from '@/engine';
import { huntMapItemPrefab } from '@/modes/challenge/hunt/huntMapItemPrefab';

export default (
  <node width={120} height={110} is={huntMapItemPrefab}>
    <Image path="kit/glow" tint={{ ...color.deep, a: 200 }} width={130} height={60} y={-34} />
    <node name="_icon" width={82} height={82} y={6}>
      <Sprite />
    </node>
    <Image name="_frame" path="kit/slot" tint={color.gold} width={90} height={90} y={6} active={false} />
    <Image name="_done" path="kit/iconCheck" width={60} height={60} y={6} active={false} />
    <Text name="_name" lan="" size={font.tiny} bold outline={color.deep} y={-46} width={124} />
  </node>
);
