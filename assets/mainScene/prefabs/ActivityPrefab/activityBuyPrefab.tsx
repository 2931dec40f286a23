import { CountPicker, Dialog, font, ItemIcon, Text, TextButton } from '@kit';
import { activityBuyPrefab } from '@/activities/general/activityBuyPrefab';
import { Sprite } from '@/engine';

export default (
  <Dialog title="activityBuy_title" width={640} height={460} is={activityBuyPrefab}>
    <ItemIcon size={100} y={84} />
    <Text name="_labName" lan="" size={font.body} bold y={10} width={400} />
    <CountPicker y={-54} />
    <TextButton name="_btnBuy" label="_labCost" lan="" kind="main" width={230} height={60} y={-148}>
      <node name="_imgCost" width={40} height={40} x={-76}>
        <Sprite />
      </node>
    </TextButton>
  </Dialog>
);
