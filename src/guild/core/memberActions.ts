import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { type GuildMemberEntry, Position } from './GuildRecord';
import { guildHelper } from './guildHelper';
import { tellRemoval } from './guildPushHelper';
import { guildSetting } from './guildSettings';

/** What one member can do about another; the numbers also name the buttons. */
export enum MemberAction {
  impeach = 1,
  makeSubmaster,
  makeOfficial,
  demoteSubmaster,
  demoteOfficial,
  handOver,
  expel,
  leave,
}

const A = MemberAction;
const P = Position;

/** By the positions of who looks and who is looked at. */
const RIGHTS: Partial<Record<Position, Partial<Record<Position, MemberAction[]>>>> = {
  [P.master]: {
    [P.submaster]: [A.demoteSubmaster, A.handOver, A.expel],
    [P.official]: [A.makeSubmaster, A.demoteOfficial, A.handOver, A.expel],
    [P.member]: [A.makeSubmaster, A.makeOfficial, A.handOver, A.expel],
  },
  [P.submaster]: {
    [P.master]: [A.impeach],
    [P.official]: [A.demoteOfficial, A.expel],
    [P.member]: [A.makeOfficial, A.expel],
  },
  [P.official]: { [P.master]: [A.impeach] },
  [P.member]: { [P.master]: [A.impeach] },
};

/** What the player can do about a member, or about the own membership. A master leaves last. */
export function actionsOn({ userId, position }: GuildMemberEntry): readonly MemberAction[] {
  const own = Invoke.guildData.getOwnPosition();
  if (userId === Invoke.userData.getUserInfo().userId)
    return own !== P.master || membersAt().length === 1 ? [A.leave] : [];
  return RIGHTS[own]?.[position] ?? [];
}

interface Doing {
  /** The text key of its button. */
  label: string;
  /** `tell` says that it is done, if anybody still wants to know. */
  run(member: GuildMemberEntry, tell: (text: string) => void): void;
}

const appoint =
  (position: Position): Doing['run'] =>
  ({ userId }, tell) => {
    const params = [{ cmd: 1 as const, param: { toUserId: userId, position } }];
    guildHelper.setGuild({ params }, () => tell(position === P.member ? '4_guild65' : '4_guild64'));
  };

/** Appoints unless as many as there may be hold the position. */
const appointIfFree =
  (position: Position, limit: 'submaster_limit' | 'offical_limit', full: string): Doing['run'] =>
  (member, tell) => {
    if (membersAt(position).length >= guildSetting(limit)[0]) TooltipText.i18nShow(full);
    else appoint(position)(member, tell);
  };

export const MEMBER_ACTIONS: Record<MemberAction, Doing> = {
  [A.impeach]: {
    label: '4_guild55',
    run: ({ userId }) =>
      guildHelper.kickPresiden({}, () => {
        TooltipText.i18nShow('4_guild70');
        // Beneath the buttons is how long it takes.
        Invoke.Event.emit(Event.GUILD_MANAGE, `${userId}`, true);
      }),
  },
  [A.makeSubmaster]: { label: '4_guild56', run: appointIfFree(P.submaster, 'submaster_limit', '4_guild115') },
  [A.makeOfficial]: { label: '4_guild57', run: appointIfFree(P.official, 'offical_limit', '4_guild116') },
  [A.demoteSubmaster]: { label: '4_guild58', run: appoint(P.member) },
  [A.demoteOfficial]: { label: '4_guild59', run: appoint(P.member) },
  [A.handOver]: {
    label: '4_guild60',
    run: ({ userId }, tell) => guildHelper.changeGuildList({ changeUserId: userId }, () => tell('4_guild68')),
  },
  [A.expel]: {
    label: '4_guild61',
    run: ({ userId }, tell) => guildHelper.kickGuildUser({ toUserId: userId }, () => tell('4_guild113')),
  },
  [A.leave]: { label: '4_guild62', run: (_member, tell) => leave(() => tell('4_guild69')) },
};

/** While it is under way, the end of the membership is no surprise to the hall. */
function leave(tell: () => void): void {
  Invoke.guildData.setChange(true);
  const end = () => Invoke.guildData.setChange(false);
  guildHelper.exitGuildList(
    {},
    () => {
      tell();
      Invoke.guildData.clearUserGuildLevel();
      Invoke.Event.emit(Event.GUILD_EXIT);
      end();
    },
    () => {
      end();
      // Somebody may have been faster.
      tellRemoval();
    },
  );
}

const membersAt = (position?: Position): GuildMemberEntry[] =>
  Object.values(Invoke.guildData.getData()?.userMap ?? {}).filter(
    (member) => position === undefined || member.position === position,
  );
