import { color, Dialog, Frame, font, List, Text, TextButton } from '@kit';
import { pveAbyssInviteInfoItemPrefab, pveAbyssInviteInfoPrefab } from '@/modes/pve/abyss/pveAbyssInviteInfoPrefab';
import { TeamFacts } from './seats';

const ROW = { width: 620, height: 112 } as const;
const left = -ROW.width / 2;

const Team = (
  <Frame name="pveAbyssInviteInfoItemPrefab" look="row" {...ROW} is={pveAbyssInviteInfoItemPrefab}>
    <TeamFacts x={left + 24} y={-8} />
    <Text name="_labDifficulty" lan="" bold tint={color.accent} x={80} y={30} width={120} />
    <TextButton name="_btnJoin" lan="7_abyss14" kind="main" width={130} x={-left - 90} />
    <Text name="_btnComplete" lan="7_abyss42" size={font.small} tint={color.soft} x={-left - 90} width={130} />
  </Frame>
);

export default (
  <Dialog title="abyss_invitations" width={700} height={500} is={pveAbyssInviteInfoPrefab}>
    <List name="_list" width={ROW.width} height={370} y={-28} space={ROW.height + 10} cell={Team} />
    <Text name="_none" lan="abyss_noInvitation" tint={color.soft} width={500} />
  </Dialog>
);
