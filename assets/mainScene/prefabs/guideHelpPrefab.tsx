/*
 * Shows help pictures as pages in a window over a backdrop that keeps touches from what lies
 * behind. PageView finds its view and content by the names pages and pageList, so renaming those
 * nodes breaks the paging.
 */
import { Backdrop, Fill, Frame, IconButton } from '@kit';
import { BlockInput, Mask, PageView, ref, Sprite } from '@/engine';
import { guideHelpPrefab } from '@/guidance/guide/guideHelpPrefab';

const PAGE = { width: 960, height: 540 };
/**
 * The arrows stand outside the window: its half width is 510, and a button at 565 starts at 535.
 */
const SIDE = { width: 60, height: 60 };

export default (
  <node width={1280} height={720} is={guideHelpPrefab}>
    <Fill />
    <node name="_bg" width={1280} height={720}>
      <Fill />
      <Backdrop>
        <BlockInput />
      </Backdrop>
      <Frame look="window" width={PAGE.width + 60} height={PAGE.height + 60} />
      <node name="_pageView" {...PAGE}>
        <PageView view={ref('pages')} content={ref('pageList')} />
        <node name="pages" {...PAGE}>
          <Mask />
          <node name="pageList" {...PAGE}>
            <node {...PAGE}>
              <Sprite />
            </node>
          </node>
        </node>
      </node>
      <IconButton name="_btnLeft" icon="iconBack" {...SIDE} x={-565} />
      <IconButton name="_btnRight" icon="iconNext" {...SIDE} x={565} />
      <IconButton name="_btnClose" icon="iconClose" x={480} y={270} />
    </node>
  </node>
);
