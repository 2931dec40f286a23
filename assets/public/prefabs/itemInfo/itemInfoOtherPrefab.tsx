import { Dialog } from '@kit';
import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { Layout } from '@/engine';
import { ItemInfo } from './itemInfo';

export default (
  <Dialog is={itemInfoOtherPrefab} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={24} />
    <ItemInfo />
  </Dialog>
);
