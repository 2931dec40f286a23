/*
 * Builds a page of rich text that scrolls vertically inside a mask, which noticePrefab.tsx hands
 * to its dialog.
 */
import { font, Rich } from '@kit';
import { noticeConcent } from '@/app/login/noticeConcent';
import { Layout, Mask, ref, ScrollView } from '@/engine';

const WIDTH = 610;
const HEIGHT = 410;

/**
 * `lines` is anchored at its top edge and placed at 410 / 2 = 205, so longer text grows downward
 * from the top of the view.
 */
export default (
  <node width={WIDTH} height={HEIGHT} is={noticeConcent}>
    <node name="_scrollViewContent" width={WIDTH} height={HEIGHT}>
      <ScrollView vertical content={ref('lines')} />
      <node width={WIDTH} height={HEIGHT}>
        <Mask />
        <node name="lines" width={WIDTH} anchorY={1} y={HEIGHT / 2}>
          <Layout type="vertical" spacingY={10} />
          <Rich name="_label" size={font.body} align="left" width={WIDTH} x={-WIDTH / 2} />
        </node>
      </node>
    </node>
  </node>
);
