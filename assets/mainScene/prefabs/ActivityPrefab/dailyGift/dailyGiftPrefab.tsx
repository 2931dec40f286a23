/*
 * Shows the daily gifts as deal cards on an activity page, using the card and the row layout from
 * `deals`.
 */
import { ActivityPage, Image } from '@kit';
import { dailyGiftItem } from '@/economy/gifts/daily/dailyGiftItem';
import { dailyGiftPrefab } from '@/economy/gifts/daily/dailyGiftPrefab';
import { Deal, Deals } from './deals';

/**
 * The four pack pictures share one position above the item grid, so they are alternatives for a
 * card.
 */
const cell = (
  <Deal name="dailyGiftItem" is={dailyGiftItem}>
    {[1, 2, 3, 4].map((i) => (
      <Image name={`_gfit${i}`} path={`mainScene/img/activity/dailyGift/pack${i}`} width={70} height={70} y={122} />
    ))}
  </Deal>
);

export default (
  <ActivityPage title="activity_dailyGift" text="dailyGift_text" is={dailyGiftPrefab}>
    <Deals cell={cell} />
  </ActivityPage>
);
