import { color, Dialog, font, List, Text } from '@kit';
import { itemInfoOtherPrefab } from '@/bag/itemInfoOtherPrefab';
import { Layout, type Piece } from '@/engine';
import { itemInfoBuys } from '@/pay/itemInfoBuys';
import { ItemInfo } from './itemInfo';
import itemInfoBuyItem, { BUY } from './itemInfoBuyItem';

const Buys = (): Piece => (
  <node name="_buys" width={BUY.width} is={itemInfoBuys}>
    <Layout type="vertical" spacingY={8} paddingTop={12} />
    <Text lan="itemInfo_buys" size={font.small} tint={color.accent} align="left" anchorX={0.5} width={BUY.width} />
    <List
      name="_scrollview"
      width={BUY.width}
      height={BUY.space}
      space={BUY.space}
      settings={{ autoSize: true, autoMaxSize: BUY.space * 1.6 }}
      cell={itemInfoBuyItem}
    />
  </node>
);

export default (
  <Dialog is={itemInfoOtherPrefab} width={560} closable={false}>
    <Layout type="vertical" paddingTop={20} paddingBottom={24} />
    <ItemInfo />
    <Buys />
  </Dialog>
);
