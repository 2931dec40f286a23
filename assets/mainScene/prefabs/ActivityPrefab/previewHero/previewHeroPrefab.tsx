/*
 * Lays out the hero preview as a window over a full-screen backdrop, without the kit's page or
 * dialog frames. The window holds a hero picture, a title picture with texts over it, and a strip
 * for the day cards.
 */
import { Backdrop, color, DAY_CARD, Fill, Frame, font, IconButton, Text } from '@kit';
import { previewHeroPrefab } from '@/activities/open_server/preview/previewHeroPrefab';
import { i18nSprite } from '@/core/i18nSprite';
import { BlockInput, part, Sprite } from '@/engine';

/**
 * Room for seven day cards, with 0.35 of a card left over for the gaps between them.
 */
const WIDTH = DAY_CARD.width * 7.35;

/**
 * The window has its own BlockInput so that touches on it do not fall through to _mask. _days has
 * no width and starts half of WIDTH left of the centre, so a strip built rightwards from there is
 * centred.
 */
export default (
  <node width={1280} height={720} is={previewHeroPrefab}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame name="_main" look="window" width={1170} height={640}>
      <BlockInput />
      <node name="_picture" width={420} height={440} x={-300} y={100}>
        <Sprite />
      </node>
      <node name="_title" width={520} height={150} x={230} y={170}>
        <Sprite />
        {part(i18nSprite)}
      </node>
      <Text name="_rank" lan="previewHero_rank" size={font.title} bold tint={color.gold} x={230} y={196} width={500} />
      <Text name="_name" lan="" size={font.title} bold outline={color.deep} align="left" x={6} y={130} width={300} />
      <Text lan="sevenActivity_text" size={font.small} tint={color.soft} x={230} y={60} width={520} />
      <Text name="_time" lan="" size={font.body} bold tint={color.gold} x={230} y={26} width={400} />
      <node name="_days" width={0} height={DAY_CARD.height} x={-WIDTH / 2} y={-170} />
      <IconButton name="_close" icon="iconClose" x={536} y={274} />
    </Frame>
  </node>
);
