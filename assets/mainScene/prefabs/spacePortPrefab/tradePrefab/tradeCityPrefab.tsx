/*
 * Lays out the trade city: picture, name, event and funds on the left, and two tabs over a list on
 * the right. The cell names run against the tabs: `_offers` takes the sale cell and `_holdings`
 * the buy cell.
 */
import { color, Dialog, font, ItemNum, List, Text } from '@kit';
import { tradeCityPrefab } from '@/economy/trade/tradeCityPrefab';
import { type Piece, picture, Sprite } from '@/engine';
import { ROW } from './cityRow';
import tradeCityBuyPrefab from './tradeCityBuyPrefab';
import tradeCitySalePrefab from './tradeCitySalePrefab';

const TAB = { width: 170, height: 50 };

/**
 * Both backgrounds fill the same place under the caption, one for each state of the tab.
 */
const CityTab = ({ name, lan, x }: { name: string; lan: string; x: number }): Piece => (
  <node name={name} {...TAB} x={x} y={142}>
    <node name="common_page_unsel" {...TAB}>
      <Sprite spriteFrame={picture('kit/buttonPlain')} type="sliced" border={16} />
    </node>
    <node name="common_page_green" {...TAB}>
      <Sprite spriteFrame={picture('kit/tab')} type="sliced" border={[0, 0, 0, 4]} />
    </node>
    <Text name="lab" lan={lan} size={font.small} bold width={150} />
  </node>
);

/**
 * Both lists share this one place. The step is 64 + 8 = 72, so between four and five rows show.
 */
const list = { width: 660, height: 330, space: ROW.height + 8, x: 110, y: -64 };

/**
 * `_labEmpty` starts inactive and lies over the lists' area.
 */
export default (
  <Dialog title="trade_city" width={960} height={600} is={tradeCityPrefab}>
    <node name="_img_city" width={190} height={160} x={-346} y={110}>
      <Sprite />
    </node>
    <Text name="_labCity" lan="" size={font.head} bold tint={color.gold} x={-346} y={8} width={220} />
    <Text name="_labEvent" lan="" size={font.small} x={-346} y={-64} width={210} height={96} />
    <Text name="_labFill" lan="" size={font.small} tint={color.soft} x={-346} y={-156} width={220} />
    <ItemNum x={-346} y={-206} />
    <CityTab name="_tabBuy" lan="trade_buy" x={-134} />
    <CityTab name="_tabSell" lan="7_trade28" x={50} />
    <List name="_offers" {...list} cell={tradeCitySalePrefab} />
    <List name="_holdings" {...list} cell={tradeCityBuyPrefab} />
    <Text name="_labEmpty" lan="trade_nothing" tint={color.soft} x={110} y={-40} active={false} />
  </Dialog>
);
