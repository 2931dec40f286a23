import { ActivityPage, color, Image, ItemIcon, List } from '@kit';
import { limitTimeProduce } from '@/activities/general/limitTimeUnit/limitTimeProduce';

export default (
  <ActivityPage title="limitTimeProduce_title" text="limitTimeProduce_text" time="_timeCoutdown" is={limitTimeProduce}>
    <Image path="mainScene/img/city/station" tint={{ ...color.white, a: 70 }} width={420} height={420} />
    <Image path="kit/glow" tint={{ ...color.accent, a: 120 }} width={980} height={300} />
    <List
      name="_scrollview"
      width={930}
      height={150}
      space={150}
      columns={6}
      cell={<ItemIcon name="itemIconPrefab" size={120} />}
    />
  </ActivityPage>
);
