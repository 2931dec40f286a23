/*
 * Shows a title above a long rich text that scrolls behind a mask.
 */
import { Dialog, font, Rich, Text } from '@kit';
import { Mask, ref, ScrollView } from '@/engine';
import { Help } from '@/ui/overlays/Help';

const WIDTH = 700;
const HEIGHT = 380;

/**
 * The text is anchored at its top left and placed at (-350, 190), the mask's corner, so longer
 * text grows downwards. The ScrollView finds it by the name _richtext.
 */
export default (
  <Dialog is={Help} width={800} height={520}>
    <Text name="_labTitle" size={font.title} bold y={220} width={600} />
    <node name="text" width={WIDTH} height={HEIGHT} y={-25}>
      <ScrollView vertical content={ref('_richtext')} />
      <node width={WIDTH} height={HEIGHT}>
        <Mask />
        <Rich name="_richtext" width={WIDTH} align="left" anchorY={1} x={-WIDTH / 2} y={HEIGHT / 2} />
      </node>
    </node>
  </Dialog>
);
