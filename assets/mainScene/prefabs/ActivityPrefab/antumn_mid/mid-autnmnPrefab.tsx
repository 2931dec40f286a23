/*
 * Shows the mid-autumn gift packs as a grid of cards, four across, inside a screen with a hub bar,
 * a close button and a countdown.
 */
import { color, Frame, font, GIFT_CARD, GiftCard, hubBar, List, Screen, Text } from '@kit';
import { midAutnmnPrefab } from '@/activities/festival/hubs/mid-autnmnPrefab';
import { limitTimeGiftItem1 } from '@/activities/general/limitTimeGift/limitTimeGiftItem1';

/**
 * Shared by the card and the list: four columns of 290 + 12 take 1208, which fits the 1240 panel.
 */
const WIDTH = 290;

export default (
  <Screen title="city_midAutumn" back="_btnClose" bar={hubBar} is={midAutnmnPrefab}>
    <Frame look="panel" width={1240} height={600} y={-40}>
      <Text lan="limitTimeGift_text" size={font.small} tint={color.soft} align="left" x={-590} y={268} width={600} />
      <Text name="_timeCoutdown" lan="" size={font.small} tint={color.gold} align="right" x={590} y={268} width={300} />
      <List
        name="_scrollview"
        width={(WIDTH + 12) * 4}
        height={520}
        y={-24}
        space={GIFT_CARD.space}
        columns={4}
        cell={<GiftCard name="limitTimeGiftItem1" width={WIDTH} is={limitTimeGiftItem1} />}
      />
    </Frame>
  </Screen>
);
