/*
 * Lays out the weekly gift page; `_itemLayer` is an empty, zero-sized anchor at x -446 for content
 * added later.
 */
import { ActivityPage } from '@kit';
import { weekGiftPrefab } from '@/economy/gifts/welfare/weekGiftPrefab';

export default (
  <ActivityPage title="activity_localWeekGift" text="weekGift_text" is={weekGiftPrefab}>
    <node name="_itemLayer" width={0} height={0} x={-446} />
  </ActivityPage>
);
