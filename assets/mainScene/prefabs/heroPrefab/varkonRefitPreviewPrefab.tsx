/*
 * Builds the dialog that previews refit results, with two columns of attributes above and three
 * skill texts in a frame below.
 */
import { Dialog, Frame, font, Rich, Text } from '@kit';
import type { Piece } from '@/engine';
import { varkonRefitPreviewPrefab } from '@/units/refit/varkonRefitPreviewPrefab';

/**
 * Anchored at the top, so text starts at 176 however many lines it has.
 */
const Column = ({ place, x }: { place: number; x: number }): Piece => (
  <Text
    name={`_txt_baseAttr${place}`}
    size={font.body}
    align="left"
    verticalAlign="top"
    anchorY={1}
    x={x}
    y={176}
    width={290}
    height={160}
  />
);

/**
 * The skill texts stand 66 apart: places 1, 2 and 3 land at 66, 0 and -66.
 */
export default (
  <Dialog title="varkonRefit_preview" width={700} height={520} is={varkonRefitPreviewPrefab}>
    <Column place={1} x={-300} />
    <Column place={2} x={20} />
    <Frame look="row" width={630} height={210} y={-118}>
      {[1, 2, 3].map((place) => (
        <Rich
          name={`_txt_richSkill${place}`}
          align="left"
          size={font.small}
          width={590}
          x={-295}
          y={132 - place * 66}
        />
      ))}
    </Frame>
  </Dialog>
);
