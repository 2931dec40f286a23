/*
 * Builds the dialog of one stage, with its icon, number, a line of items and the button to
 * challenge it.
 */
import { color, Dialog, font, ItemList, Text, TextButton } from '@kit';
import { Sprite } from '@/engine';
import { mainLineEventDetail1Prefab } from '@/mainline/screens/mainLineEventDetail1Prefab';

/**
 * `_btnChallenge` and `_labAhead` share y -110, so one stands in for the other. Seven items of 80
 * take 560 of the 700 in width.
 */
export default (
  <Dialog mask="_node_mask" closable={false} width={700} height={330} is={mainLineEventDetail1Prefab}>
    <node name="_sp" width={64} height={64} x={-280} y={106}>
      <Sprite />
    </node>
    <Text name="_txt_chapterNum" size={font.title} bold align="left" x={-230} y={106} width={280} />
    <ItemList name="_scrollView" columns={7} lines={1} size={80} y={14} />
    <TextButton name="_btnChallenge" lan="new_button_desc1" kind="main" width={200} y={-110} />
    <Text name="_labAhead" lan="mainline_ahead" size={font.small} tint={color.soft} y={-110} width={400} />
    <Text name="_txt_chapterLock" size={font.small} tint={color.bad} y={-66} width={400} />
  </Dialog>
);
