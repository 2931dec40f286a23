/*
 * Lays out the dialog that itemSalesCount runs: item head, count picker and OK button stand in one
 * column, spaced by the vertical layout.
 */
import { CountPicker, Dialog, TextButton } from '@kit';
import { itemSalesCount } from '@/bag/itemSalesCount';
import { Layout } from '@/engine';
import { ItemHead } from '../../../public/prefabs/itemInfo/itemInfo';

export default (
  <Dialog is={itemSalesCount} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={32} spacingY={24} />
    <ItemHead />
    <CountPicker />
    <TextButton name="_btnOk" lan="3_common2" width={200} kind="main" />
  </Dialog>
);
