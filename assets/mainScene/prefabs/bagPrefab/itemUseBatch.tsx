/*
 * Builds one question dialog for two prefabs, this one and pieceCom. Only the part and the text
 * prefix differ; the node names stay the same, so a renamed node touches both.
 */
import { CheckBox, color, Dialog, ItemList, Text, TextButton } from '@kit';
import { itemUseBatch } from '@/bag/itemUseBatch';
import type { Parts, Piece } from '@/engine';

/** A question about many items at once; `name` leads to its texts. */
export const UseAllPanel = ({ is, name }: { is: Parts; name: string }): Piece => (
  <Dialog title={`${name}_title`} close="_btnBack" width={720} height={500} is={is}>
    <Text lan={`${name}_text`} tint={color.soft} y={150} width={620} />
    <ItemList columns={6} lines={2.4} y={14} />
    <CheckBox name="_toggleSilent" lan="bag_silent" x={-310} y={-202} />
    <TextButton name="_btnOk" lan="3_common2" width={200} kind="main" x={230} y={-202} />
  </Dialog>
);

/**
 * Reads its texts from the keys itemUseBatch_title and itemUseBatch_text.
 */
export default <UseAllPanel is={itemUseBatch} name="itemUseBatch" />;
