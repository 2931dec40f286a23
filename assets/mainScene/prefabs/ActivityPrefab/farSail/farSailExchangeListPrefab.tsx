/*
 * Builds the exchange dialog: balances in the header, round tabs at the left, and a description
 * above a three-column grid of goods. The tabs and the goods card come from their own modules, so
 * a change there also shows in the other far sail dialogs that use them.
 */
import { color, Dialog, Frame, font, GIFT_CARD, IconButton, ItemIcon, ItemNum, List, Text } from '@kit';
import { farSailExchangeListPrefab } from '@/activities/far_sail/farSailExchangeListPrefab';
import { Button, part, Sprite } from '@/engine';
import good from './farSailShopItemPrefab';
import { SailTabs } from './farSailTabPrefab';

/**
 * The grid's 732 for three columns gives 244 each, the same as the shop's 976 for four. `_tip`
 * comes last so that it lies over the grid, and its Button lets it take taps itself.
 */
export default (
  <Dialog title="farSail_exchange" width={1060} height={640} is={farSailExchangeListPrefab}>
    <ItemNum x={-420} y={276} />
    <Text lan="farSail_earned" size={font.small} tint={color.soft} align="right" x={232} y={276} width={110} />
    <node name="_markIcon" width={36} height={36} x={256} y={276}>
      <Sprite />
    </node>
    <Text name="_markNum" size={font.body} bold align="left" x={280} y={276} width={90} />
    <IconButton name="_btnHelp" icon="iconHelp" width={44} height={44} x={414} y={278} />
    <SailTabs height={500} x={-408} />
    <ItemIcon size={56} x={-262} y={206} />
    <Text name="_desc" lan="" size={font.small} tint={color.soft} align="left" x={-220} y={206} width={700} />
    <List
      name="_scrollview"
      width={732}
      height={436}
      x={98}
      y={-60}
      space={GIFT_CARD.height + 12}
      columns={3}
      cell={good}
    />
    <Frame name="_tip" look="window" width={560} height={170} y={40}>
      {part(Button)}
      <Text lan="farSail_exchangeHelp" size={font.small} width={500} height={120} />
    </Frame>
  </Dialog>
);
