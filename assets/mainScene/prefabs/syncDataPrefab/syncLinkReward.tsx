/*
 * Lists claimed rewards in two columns, each cell pairing a hero icon with a reward picture and
 * amount, above a strip for the total.
 */
import { AmountStrip, color, Dialog, Frame, font, ItemIcon, List, Text } from '@kit';
import { Sprite } from '@/engine';
import { syncLinkReward } from '@/units/sync/link/syncLinkReward';
import { syncLinkRewardItem } from '@/units/sync/link/syncLinkRewardItem';

const cell = (
  <Frame name="syncLinkRewardItem" look="row" width={256} height={96} is={syncLinkRewardItem}>
    <ItemIcon size={84} x={-78} />
    <node name="_imgReward" width={46} height={46} x={14}>
      <Sprite />
    </node>
    <Text name="_labReward" bold align="left" x={44} width={76} />
  </Frame>
);

/**
 * Two cells of 256 take 512 of the 530 width, and a step of 106 leaves 10 between rows.
 */
export default (
  <Dialog title="sync_link_claimed" width={620} height={500} is={syncLinkReward}>
    <List name="_list" width={530} height={270} y={34} space={106} columns={2} cell={cell} />
    <Text lan="sync_link_total" size={font.small} tint={color.soft} y={-134} />
    <AmountStrip name="_total" width={500} y={-178} />
  </Dialog>
);
