import { color, Dialog, Frame, font, ItemIcon, List, Text, TextButton } from '@kit';
import { warOrderUnLockItemPrefab, warOrderUnLockPrefab } from '@/economy/battle_pass/warOrderUnLockPrefab';
import type { Piece } from '@/engine';

const reward = (
  <node name="warOrderUnLockItemPrefab" width={110} height={120} is={warOrderUnLockItemPrefab}>
    <ItemIcon size={80} y={16} />
    <Text name="_label" lan="" size={font.tiny} tint={color.soft} y={-42} width={104} />
  </node>
);

const Rewards = ({ n = '', lan, y }: { n?: string; lan: string; y: number }): Piece => (
  <Frame name={`_rewardBg${n}`} look="row" width={720} height={156} y={y}>
    <Text lan={lan} size={font.small} tint={color.gold} align="left" x={-344} y={62} width={500} />
    <List name={`_scrollview${n}`} horizontal width={690} height={120} space={114} y={-14} cell={reward} />
  </Frame>
);

export default (
  <Dialog width={780} height={520} is={warOrderUnLockPrefab}>
    <Text name="_title" lan="" size={font.title} bold y={220} width={560} />
    <Rewards lan="warOrder_atOnce" y={112} />
    <Rewards n="1" lan="warOrder_all" y={-54} />
    <TextButton name="_btn" lan="" label="_money" kind="main" width={260} height={60} y={-198} />
  </Dialog>
);
