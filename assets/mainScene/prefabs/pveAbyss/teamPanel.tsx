/*
 * Builds the panel of the player's own team from reusable pieces. From top to bottom come the
 * difficulty with log and line-up buttons, three conditions, three member rows, the buttons for
 * finding people, the reward line and the buttons to leave or get ready. Conditions and members
 * are numbered from 0 in their node names. `_ready` and `_btnComplete` share one place, and the
 * latter starts hidden, so the two are meant to be swapped rather than shown together.
 */
import { color, Frame, font, Image, Line, Text, TextButton } from '@kit';
import { Button, type NodeProps, type Piece, part, Sprite } from '@/engine';
import { pveAbyssInviteTeamConPrefab } from '@/modes/pve/abyss/pveAbyssInviteTeamConPrefab';
import { pveAbyssInviteTeamPrefab, pveAbyssTeamMember } from '@/modes/pve/abyss/pveAbyssInviteTeamPrefab';
import { Reminder } from '@/player/Reminder';
import { Seat } from './seats';

const PANEL = { width: 490, height: 600 } as const;
const CONDITION = { width: 150, height: 96 } as const;
/**
 * The height is tight: rows step by 84 + 6 = 90 from y 94, so the third is centred at -86 and ends
 * at -128, just above the buttons whose top is at -137. A height of 88 would already make them
 * overlap.
 */
const MEMBER = { width: 458, height: 84 } as const;
/**
 * Left edge of the texts, 16 inside the frame: 16 - 245 = -229. The member rows, 32 narrower than
 * the panel, keep the same margin.
 */
const left = 16 - PANEL.width / 2;

/**
 * The default name comes before the spread props, so a caller can replace it with `_condition0`
 * and so on; the size comes after them and can't be changed from outside. In the panel the three
 * stand at x -156, 0 and 156.
 */
export const Condition = (props: NodeProps): Piece => (
  <node name="pveAbyssInviteTeamConPrefab" {...props} {...CONDITION} is={pveAbyssInviteTeamConPrefab}>
    <node name="_bg" {...CONDITION}>
      <Sprite />
    </node>
    <Text name="_title" lan="" size={font.tiny} bold y={30} width={CONDITION.width - 12} />
    <Text name="_subtitle" lan="" size={font.tiny} y={4} width={CONDITION.width - 12} />
    <node name="_icon" width={32} height={32} x={-30} y={-26}>
      <Sprite />
    </node>
    <Text name="_value" size={font.small} bold align="left" x={-8} y={-26} width={76} />
  </node>
);

/**
 * The fixed size again wins over the props. `TeamPanel` creates all three rows inactive, so an
 * empty place shows nothing until it is filled.
 */
const Member = (props: NodeProps): Piece => (
  <Frame look="row" {...props} {...MEMBER} is={pveAbyssTeamMember}>
    <Seat name="_head" x={-182} />
    <Text name="_labName" bold align="left" x={-134} y={16} width={170} />
    <Image path="kit/iconPower" tint={color.gold} width={20} height={20} x={-124} y={-14} />
    <Text name="_labPower" size={font.small} tint={color.gold} align="left" x={-108} y={-14} width={140} />
    <Text name="_isReady" lan="abyss_isReady" size={font.small} tint={color.good} x={140} y={16} width={150} />
    <Text name="_usesReward" lan="abyss_usesReward" size={font.tiny} tint={color.soft} x={140} y={-14} width={160} />
  </Frame>
);

/**
 * Shared by the log, line-up, apply, recruit and invite buttons, which add only their own widths.
 */
const small = { size: font.small, height: 42 } as const;

/** The player's own team; fill it with `$pveAbyssInviteTeamPrefab.setData`. */
export const TeamPanel = (props: NodeProps): Piece => (
  <Frame {...props} {...PANEL} is={pveAbyssInviteTeamPrefab}>
    <Text name="_labDifficulty" lan="" size={font.head} bold align="left" x={left} y={270} width={104} />
    <Text lan="7_abyss13" size={font.tiny} tint={color.soft} align="left" x={left + 108} y={270} width={116} />
    <TextButton name="_btnLog" lan="abyss_log" {...small} width={90} x={100} y={270} />
    <TextButton name="_btnLineUp" lan="abyss_lineUp" {...small} width={90} x={194} y={270} />
    {[0, 1, 2].map((place) => (
      <Condition name={`_condition${place}`} x={(place - 1) * (CONDITION.width + 6)} y={192} />
    ))}
    {[0, 1, 2].map((place) => (
      <Member name={`_member${place}`} y={94 - place * (MEMBER.height + 6)} active={false} />
    ))}
    <TextButton name="_btnApply" lan="7_abyss28" {...small} width={140} x={-152} y={-158} is={Reminder} />
    <TextButton name="_btnRecruit" lan="abyss_recruit" {...small} width={140} y={-158} is={Reminder} />
    <TextButton name="_btnInvite" lan="abyss_guild" {...small} width={140} x={152} y={-158} />
    <Line width={PANEL.width - 40} y={-188} />
    <node name="_btnReward" width={230} height={40} x={-114} y={-212}>
      {part(Button)}
      <Image path="kit/box" width={32} height={32} x={-98} />
      <Image name="_checked" path="kit/iconCheck" width={24} height={24} x={-98} active={false} />
      <Text name="_labReward" lan="" size={font.tiny} align="left" x={-74} width={186} />
    </node>
    <Text name="_labTime" lan="" size={font.small} tint={color.gold} x={124} y={-212} width={220} active={false} />
    <TextButton name="_exit" lan="abyss_leave" width={150} x={-130} y={-262} />
    <TextButton name="_ready" lan="" label="_labReady" kind="main" width={220} x={90} y={-262} is={Reminder} />
    <TextButton name="_btnComplete" lan="" label="_labComplete" width={220} x={90} y={-262} active={false} />
  </Frame>
);
