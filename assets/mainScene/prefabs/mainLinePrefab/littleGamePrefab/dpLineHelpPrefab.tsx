/*
 * Builds the help of the decipher game, and `HelpPages`, the paged window that
 * sneakInHelpPrefab.tsx uses too. The pages are plain pictures given by the caller, while the text
 * below them is left to the component in `is`.
 */
import { Backdrop, color, Fill, Frame, font, IconButton, Image, Pages, Row, Text } from '@kit';
import { BlockInput, type Parts, type Piece } from '@/engine';
import { dpLineHelpPrefab } from '@/mainline/events/dpLineHelpPrefab';

const letter = (name: string): Piece => (
  <Image path={`$bundleRes/public/img/mainLine/littleGamePrefab/${name}`} width={72} height={72} />
);

/**
 * `lit` is the index of the letter that gets the picture ending in 2, and the others get 3. With
 * `lit` 1 the row shows a_3, b_2, c_3.
 */
const Line = ({ lit, y }: { lit: number; y: number }): Piece => (
  <Row gap={22} y={y}>
    {['a', 'b', 'c'].map((name, i) => letter(`${name}_${i === lit ? 2 : 3}`))}
    <Image path="kit/iconNext" tint={color.accent} width={40} height={40} />
  </Row>
);

/**
 * A page ends 280 from the middle, which keeps it clear of the arrow buttons, whose inner edges
 * are at 294.
 */
const PAGE = { width: 560, height: 260 };

/** Pictures side by side, with what they tell below them. */
export const HelpPages = ({ is, pages }: { is: Parts; pages: readonly Piece[] }): Piece => (
  <node width={1280} height={720} is={is}>
    <Fill />
    <Backdrop name="_mask">
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={720} height={470}>
      <Pages {...PAGE} y={60} pages={pages} />
      <Text name="_desc" lan="" size={font.body} y={-150} width={600} height={90} />
      <IconButton name="_btnLeft" icon="iconBack" x={-318} y={60} width={48} height={48} />
      <IconButton name="_btnRight" icon="iconNext" x={318} y={60} width={48} height={48} />
    </Frame>
  </node>
);

/**
 * The second page is an array of three rows, 84 apart for pictures 72 high; the outer edges at 120
 * stay within the page's 130.
 */
export default (
  <HelpPages
    is={dpLineHelpPrefab}
    pages={[
      <Row gap={22}>{[letter('b'), letter('a'), letter('c_1')]}</Row>,
      [<Line lit={0} y={84} />, <Line lit={1} y={0} />, <Line lit={2} y={-84} />],
    ]}
  />
);
