/*
 * Shows a four page picture guide in a window, with a page title, a description and arrows on both
 * sides. The picture function makes the pages, and the component turns them.
 */
import { Backdrop, color, Fill, Frame, font, HomeButton, IconButton, Pages, Text, TitleBar } from '@kit';
import { i18nSprite } from '@/core/i18nSprite';
import { BlockInput, type Piece, part, Sprite } from '@/engine';
import { pvpColstarHelp } from '@/modes/pvp_cross/star_map/pvpColstarHelp';

const PAGE = { width: 840, height: 380 };

/**
 * The page number picks the picture, so page 2 loads pvpColstarHelp/help2. Numbers start at 1, and
 * adding a page needs a picture under the next number.
 */
const picture = (page: number): Piece => (
  <node name="img" {...PAGE}>
    <Sprite />
    {part(i18nSprite, { string: `pvpColstarHelp/help${page}` })}
  </node>
);

const bar = (
  <>
    <IconButton name="_btnHelp" icon="iconHelp" width={48} height={48} widget={{ right: 80, top: 12 }} />
    <HomeButton />
  </>
);

/**
 * The window has its own BlockInput so that a touch on it does not fall through to _mask behind.
 * The map call also hands picture an index, which it ignores. The arrows share the pages' y of 40
 * to stay level with their middle.
 */
export default (
  <node width={1280} height={720} is={pvpColstarHelp}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <TitleBar title="colstar_guide" bar={bar} />
    <Frame look="window" width={940} height={590} y={-30}>
      <BlockInput />
      <Text name="_labPage" lan="" size={font.head} bold tint={color.gold} y={256} width={700} />
      <Pages {...PAGE} y={40} pages={[1, 2, 3, 4].map(picture)} />
      <Text name="_desc" lan="" y={-220} width={800} height={100} />
      <IconButton name="_btnLeft" icon="iconBack" x={-440} y={40} width={48} height={48} />
      <IconButton name="_btnRight" icon="iconNext" x={440} y={40} width={48} height={48} />
      <IconButton name="_btnClose" icon="iconClose" x={432} y={256} width={48} height={48} />
    </Frame>
  </node>
);
