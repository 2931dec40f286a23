/*
 * Shows a banner across the screen with a number between two word pictures, over a band, a glow
 * and a spine. The opacity sits on `_layout`, so the whole banner fades as one.
 */
import { color, font, Image, Text } from '@kit';
import { battleAnimWitch } from '@/battle/ui/effects/battleAnimWitch';
import { i18nSprite } from '@/core/i18nSprite';
import { Layout, type Piece, part, Skeleton, Sprite, UIOpacity } from '@/engine';

/**
 * The node takes its size from the picture, so the horizontal layout can close up around words of
 * different widths.
 */
const Word = ({ name }: { name: string }): Piece => (
  <node name={name}>
    <Sprite sizeMode="picture" />
    {part(i18nSprite)}
  </node>
);

export default (
  <node width={1280} height={720} is={battleAnimWitch}>
    <node name="_root">
      <node name="_layout">
        <UIOpacity />
        <Image path="kit/band" tint={{ ...color.deep, a: 220 }} width={1280} height={150} />
        <Image path="kit/glow" width={900} height={180} />
        <node name="_spineSwitchBattle">
          <Skeleton path="spine/uiSpine/UI_battleSwitch" />
        </node>
        <node>
          <Layout type="horizontal" spacingX={8} />
          <Word name="_di" />
          <Text name="_lab" size={font.title * 2.4} bold outline={color.deep} tint={color.gold} />
          <Word name="_bo" />
        </node>
      </node>
    </node>
  </node>
);
