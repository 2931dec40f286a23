import { color, Frame, font, Image, Stars, Text } from '@kit';
import { Button, type Piece, part, Skeleton, Sprite } from '@/engine';
import { ButtonScaler } from '@/ui/motion/ButtonScaler';
import { heroAltarHero } from '@/units/altar/heroAltarHero';

/** The unit of an `AltarTab`, or the place for one. */
export const AltarUnit = (): Piece => (
  <node width={420} height={520} x={-190} y={-40}>
    <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={420} height={120} y={-200} />
    <Frame name="_btnSelect" look="panel" width={240} height={280} y={-20}>
      {[part(Button), part(ButtonScaler)]}
      <Image path="kit/iconPlus" tint={color.accent} width={72} height={72} y={24} />
      <Text lan="heroAltar_choose" tint={color.soft} y={-60} width={210} />
    </Frame>
    <node name="_heroAltarHero" width={380} height={480} is={heroAltarHero}>
      <node y={-200} scaleX={1.4} scaleY={1.4}>
        <node name="_spine">
          <Skeleton />
        </node>
      </node>
      <node name="_imgRace" width={36} height={36} x={-120} y={226}>
        <Sprite />
      </node>
      <Text name="_labName" lan="" size={font.head} bold align="left" x={-94} y={226} width={200} />
      <Text name="_labLv" bold tint={color.accent} align="right" x={150} y={226} width={110} />
      <Stars size={26} y={192} />
    </node>
  </node>
);
