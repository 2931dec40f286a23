/*
 * Lists the levels of an extra skill with what each one brings, and defines the row for it. Rows
 * are 72 high at a spacing of 80, which leaves 8 between them.
 */
import { color, Dialog, Frame, font, Image, List, Rich, Text } from '@kit';
import type { Piece } from '@/engine';
import { varkonExUpPreviewItem } from '@/units/ex/varkonExUpPreviewItem';
import { varkonExUpPreviewPrefab } from '@/units/ex/varkonExUpPreviewPrefab';

/**
 * The two plates share one place and differ in colour, to set the current level apart from the
 * others. The number comes after them so that it stays on top.
 */
export const ExLevel = (): Piece => (
  <Frame name="varkonExUpPreviewItem" look="row" width={680} height={72} is={varkonExUpPreviewItem}>
    <Image name="_img_current" path="kit/plate" tint={color.good} width={50} height={50} x={-298} />
    <Image name="_img_other" path="kit/plate" tint={color.deep} width={50} height={50} x={-298} />
    <Text name="_txt_level" size={font.head} bold tint={color.dark} x={-298} />
    <Rich name="_txt_des" align="left" size={font.small} width={570} x={-250} />
  </Frame>
);

export default (
  <Dialog title="varkonEx_preview" width={760} height={560} is={varkonExUpPreviewPrefab}>
    <List name="_levels" width={680} height={430} y={-34} space={80} cell={<ExLevel />} />
  </Dialog>
);
