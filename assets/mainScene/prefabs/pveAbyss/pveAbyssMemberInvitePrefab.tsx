import { color, Dialog, Frame, Image, List, Text, TextButton } from '@kit';
import { pveAbyssMemberInvitePrefab, pveAbyssMemberItemPrefab } from '@/modes/pve/abyss/pveAbyssMemberInvitePrefab';
import { Seat } from './seats';

const ROW = { width: 620, height: 96 } as const;
const left = -ROW.width / 2;

const Player = (
  <Frame name="pveAbyssMemberItemPrefab" look="row" {...ROW} is={pveAbyssMemberItemPrefab}>
    <Seat name="_head" x={left + 60} />
    <Text name="_labName" bold align="left" x={left + 114} y={16} width={200} />
    <Image path="kit/iconPower" tint={color.gold} width={22} height={22} x={left + 126} y={-16} />
    <Text name="_labPower" tint={color.gold} align="left" x={left + 144} y={-16} width={150} />
    <TextButton name="_btnInvite" lan="abyss_invite" kind="main" width={130} x={-left - 90} />
    <TextButton name="_btnRefuse" lan="abyss_refuse" width={110} x={-left - 200} />
    <TextButton name="_btnAccept" lan="abyss_accept" kind="main" width={110} x={-left - 78} />
  </Frame>
);

export default (
  <Dialog title="" width={700} height={520} is={pveAbyssMemberInvitePrefab}>
    <List name="_list" width={ROW.width} height={390} y={-28} space={ROW.height + 10} cell={Player} />
    <Text name="_none" lan="abyss_nobody" tint={color.soft} width={500} />
  </Dialog>
);
