/*
 * Builds the help window: a Pages element and separate named page nodes, both fed from the one
 * pages array, above a description text and the left, right and close buttons. The named nodes
 * start inactive and lie at the same place as Pages. The backdrop holds a BlockInput, so touches
 * do not reach what is under the window.
 */
import { Backdrop, color, Fill, Frame, font, IconButton, Image, Pages, Row, Text } from '@kit';
import { tradeHelpPrefab } from '@/economy/trade/tradeHelpPrefab';
import { BlockInput, type Piece } from '@/engine';

const PAGE = { width: 560, height: 240 };

const picture = (name: string): Piece => <Image path={`mainScene/img/tradePrefab/${name}`} width={96} height={96} />;
const arrow = <Image path="kit/iconNext" tint={color.accent} width={36} height={36} />;

/**
 * Order matters: index i becomes the node name _page_ plus i + 1, so the first row is _page_1.
 */
const pages = [
  <Row gap={30}>{[picture('4'), arrow, picture('bonus1'), picture('bonus2'), picture('bonus3')]}</Row>,
  <Row gap={30}>{[picture('city1'), arrow, picture('city2'), arrow, picture('city3')]}</Row>,
];

export default (
  <node width={1280} height={720} is={tradeHelpPrefab}>
    <Fill />
    <Backdrop>
      <BlockInput />
    </Backdrop>
    <Frame look="window" width={720} height={480}>
      <Text lan="trade_title" size={font.title} bold y={196} />
      <Pages {...PAGE} y={50} pages={pages} />
      {pages.map((page, i) => (
        <node name={`_page_${i + 1}`} {...PAGE} y={50} active={false}>
          {page}
        </node>
      ))}
      <Text name="_desc" lan="" y={-150} width={620} height={110} />
      <IconButton name="_btnLeft" icon="iconBack" x={-318} y={50} width={48} height={48} />
      <IconButton name="_btnRight" icon="iconNext" x={318} y={50} width={48} height={48} />
      <IconButton name="_btnClose" icon="iconClose" x={318} y={200} />
    </Frame>
  </node>
);
