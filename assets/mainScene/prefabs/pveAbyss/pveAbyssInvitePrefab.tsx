import { CheckBox, color, Frame, font, HomeButton, Image, List, Screen, Text, TextButton } from '@kit';
import { Button, part } from '@/engine';
import { pveAbyssInviteItemPrefab } from '@/modes/pve/abyss/pveAbyssInviteItemPrefab';
import { pveAbyssInvitePrefab, pveAbyssInviteTitlePrefab } from '@/modes/pve/abyss/pveAbyssInvitePrefab';
import { Reminder } from '@/player/Reminder';
import { Seat, TeamFacts } from './seats';
import { TeamPanel } from './teamPanel';

const TAB = { width: 130, height: 56 } as const;
const ROW = { width: 570, height: 146 } as const;
const left = -ROW.width / 2;

const Tab = (
  <Frame name="pveAbyssInviteTitlePrefab" look="row" {...TAB} is={pveAbyssInviteTitlePrefab}>
    <node name="_bg" {...TAB}>
      {part(Button)}
      <Frame name="_select" look="button" border={16} {...TAB} active={false} />
      <Text name="_labDifficulty" lan="" size={font.small} bold tint={color.dark} width={TAB.width - 30} />
      <Image name="_lock" path="kit/iconLock" width={20} height={20} x={50} y={14} active={false} />
    </node>
  </Frame>
);

const Team = (
  <Frame name="pveAbyssInviteItemPrefab" look="row" {...ROW} is={pveAbyssInviteItemPrefab}>
    <TeamFacts x={left + 20} />
    <Text name="_labRemark" lan="" size={font.tiny} align="left" x={left + 20} y={-44} width={396} />
    {[0, 1, 2].map((place) => (
      <Seat name={`_seat${place}`} x={left + 346 + 74 * place} y={28} />
    ))}
    <TextButton name="_btnJoin" lan="7_abyss14" kind="main" width={120} height={38} x={-left - 84} y={-48} />
    <Text name="_btnComplete" lan="7_abyss42" size={font.small} tint={color.soft} x={-left - 84} y={-48} width={120} />
  </Frame>
);

export default (
  <Screen title="abyss_hall" background="public/img/bg/deck" bar={<HomeButton />} is={pveAbyssInvitePrefab}>
    <List name="_tabs" width={TAB.width} height={520} x={-550} y={0} space={TAB.height + 10} cell={Tab} />
    <CheckBox name="_toggle1" lan="abyss_onlyFree" x={-454} y={252} />
    <CheckBox name="_toggle2" lan="abyss_onlyDirect" x={-254} y={252} />
    <TextButton name="_btnRefresh" lan="abyss_refresh" size={font.small} width={110} height={42} x={50} y={252} />
    <List name="_list" width={ROW.width} height={470} x={-184} y={-14} space={ROW.height + 8} cell={Team} />
    <Text name="_none" lan="abyss_noTeams" tint={color.soft} x={-184} width={500} />
    <TextButton name="_btnInviteInfo" lan="abyss_invitations" width={150} x={-394} y={-296} is={Reminder} />
    <TextButton name="_btn_flip" lan="7_abyss8" width={120} x={-247} y={-296} is={Reminder} />
    <TextButton name="_btnJoin" lan="abyss_quick" width={130} x={-110} y={-296} />
    <TextButton name="_btnCreate" lan="abyss_found" kind="main" width={150} x={42} y={-296} />
    <TeamPanel name="_team" x={378} y={-24} active={false} />
    <Frame name="_noTeam" width={490} height={600} x={378} y={-24}>
      <Text lan="abyss_noTeam" tint={color.soft} width={420} height={80} />
    </Frame>
  </Screen>
);
