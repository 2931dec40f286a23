/*
 * Shows an item's head and description above buttons to get or use it. The dialog sets no height:
 * the description grows with its text and the vertical layout moves the buttons down to make room.
 */
import { Dialog, font, Row, Text, TextButton } from '@kit';
import { itemReal } from '@/bag/itemReal';
import { Layout } from '@/engine';
import { ItemHead } from '../../../public/prefabs/itemInfo/itemInfo';

export default (
  <Dialog is={itemReal} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={32} spacingY={20} />
    <ItemHead />
    <Text name="_labDesc" size={font.small} align="left" anchorX={0.5} width={480} overflow="resizeHeight" />
    <Row gap={32}>
      <Layout type="horizontal" spacingX={32} />
      <TextButton name="_btnGet" lan="itemInfo_ways" width={200} />
      <TextButton name="_btnUse" lan="1_carrier_10020" width={200} kind="main" />
    </Row>
  </Dialog>
);
