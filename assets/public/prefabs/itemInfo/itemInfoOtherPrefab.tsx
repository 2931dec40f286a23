import { Dialog } from '@kit';
import { Layout } from '@/engine';
import { itemInfoOtherPrefab } from '@/player/bag/itemInfoOtherPrefab';
import { ItemInfo } from './itemInfo';

export default (
  <Dialog is={itemInfoOtherPrefab} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={24} />
    <ItemInfo />
  </Dialog>
);
