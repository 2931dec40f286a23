/*
 * Lays out the dialog for the global level, with a number and progress bar on top, two rich text
 * lines below and a scrolling list of two-attribute rows.
 */
import { AttrLine, Bar, color, Dialog, Frame, font, List, Rich, Text } from '@kit';
import { handbookGlobalItem } from '@/units/handbook/handbookGlobalItem';
import { handbookGlobalPrefab } from '@/units/handbook/handbookGlobalPrefab';

/**
 * Shared by the row and its highlight frame, so the highlight covers the row exactly; change the
 * size here and not on one of them.
 */
const ROW = { width: 640, height: 54 };

const row = (
  <Frame name="handbookGlobalItem" look="row" {...ROW} is={handbookGlobalItem}>
    <Frame name="_img_bg_tips" look="select" tint={color.accent} {...ROW} />
    <Text name="_txt_Lv_lb" bold tint={color.gold} x={-270} width={80} />
    <AttrLine name="_attr0" width={256} x={-86} />
    <AttrLine name="_attr1" width={256} x={180} />
  </Frame>
);

/**
 * The list spacing of 60 is 6 more than the 54 high row, so a taller row needs a larger spacing
 * too.
 */
export default (
  <Dialog title="handbook_globalLevel" width={760} height={560} is={handbookGlobalPrefab}>
    <Text name="_txt_global_num" size={font.title} bold tint={color.gold} x={-270} y={170} width={130} />
    <Bar name="_progressBar_global" width={500} height={24} x={66} y={170}>
      <Text name="_txt_vglobal" size={font.small} bold outline={color.deep} width={480} height={24} />
    </Bar>
    <Rich name="_txt_Richtext1" x={0} y={124} width={640} />
    <Rich name="_txt_Richtext2" x={0} y={90} width={640} />
    <List name="_scrollview" width={660} height={290} y={-92} space={60} cell={row} />
  </Dialog>
);
