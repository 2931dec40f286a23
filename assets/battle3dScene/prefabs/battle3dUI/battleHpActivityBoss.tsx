import { BossBuffs, color, Frame, font, Image, Text } from '@kit';
import { battleHpActivityBoss } from '@/battle/ui/effects/battleHpActivityBoss';
import { Mask, nodesOf, part, Sprite, UIOpacity, Widget } from '@/engine';

const WIDTH = 429;
/** The bar moves within the node of its widget, whose middle lies to the right of it. */
const FULL = -214;

const box = (
  <Image name="_hurticon" path="$bundleRes/public/itemIcon/box_damage" width={56} height={56}>
    <UIOpacity />
    <Widget top={100} centerX={0} />
  </Image>
);

export default (
  <node width={WIDTH} height={66} is={part(battleHpActivityBoss, { hurticon: nodesOf(box)[0] })}>
    <UIOpacity />
    <Widget top={100} centerX={0} />
    <Frame look="bar" border={4} width={WIDTH + 80} height={54}>
      <node name="_head" width={64} height={64} x={-WIDTH / 2 - 40}>
        <Sprite />
      </node>
      <node width={WIDTH} height={22}>
        <Mask />
        <node x={WIDTH / 2}>
          <Image name="_bar" path="kit/bossBar1" width={WIDTH} height={22} x={FULL - WIDTH} />
        </node>
      </node>
      <Text name="_hurt" size={font.small} bold outline={color.deep} />
      <Text name="_hurtCount" text="x1" size={font.body} bold outline={color.deep} tint={color.gold} x={230} />
    </Frame>
    <BossBuffs y={-56} />
    <node name="_boxLayer" x={330} />
    <Text name="_boxs" size={font.small} bold outline={color.deep} x={330} y={-28} />
  </node>
);
