import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Written } from '@/core/written';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { lineUpModes } from '@/formation/lineUpModes';
import { battleDataHelper } from '@/player/battleDataHelper';
import { askUntilKnown } from '@/ui/askUntilKnown';
import type { Diza } from '@/ui/screens/Diza';
import { guildWarHelper, type TeamUnlock, teamsOf, WAR_SCENE, type WarTeam } from './guildWarHelper';
import { warSetting } from './season';
import { type GuildWarMapCell, isOwn } from './warPoints';

/** A team in a list of those that can be sent: one of the player's, or one that a member has entrusted. */
export interface GuildWarTeamSlot {
  /** From 0; line-ups count their queues from 1. */
  index: number;
  /** What it takes, of the player's own. */
  unlock?: TeamUnlock;
  /** Nothing for a team without units. */
  battleData?: WarTeam;
  /** The owner, unless it is the player. */
  userId?: number;
  name?: Written;
}

export const LINE_UPS = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.GUILD_WAR };
const MAIN_LINE_UPS = { mode: BATTLE_MODE.ATTACK, scene: BATTLE_SCENE.MAIN };
const QUEUES = 5;

/** Lets the player choose the units of one team. */
export const editTeam = (index: number): void =>
  CurEmbattleMgr.goEmbattle(
    {
      battleScene: LINE_UPS.scene,
      battleMode: LINE_UPS.mode,
      queueTotal: QUEUES,
      attackOnlySave: true,
      onlyEditCurTeam: true,
    },
    index + 1,
  );

/** Where a team stands: busy, or idle in defence. */
export const placeOf = ({ index, userId }: GuildWarTeamSlot) => {
  const { guildData, userData } = Invoke;
  const owner = userId ?? userData.getUserInfo().userId!;
  return {
    busy: guildData.getGuildWarOtherTeamData1(owner, index)?.data.data,
    idle: guildData.getGuildWarOtherTeamData2(owner, index)?.data.data,
  };
};

/** Its units stay as they are while a team is busy, or the commanders have it. */
export const isFixed = (index: number): boolean =>
  Boolean(placeOf({ index }).busy || Invoke.guildData.getGuildWarEntrust(index).flag);

lineUpModes.isTeamOut[LINE_UPS.scene] = (queueId) => isFixed(queueId - 1);

/** How often a team can still attack in this stage. */
export function actionsLeft({ index, userId }: GuildWarTeamSlot): number {
  const [most = 0] = warSetting('gvg_team_actionNum');
  return Math.max(0, most - (Invoke.guildData.getGuildWarTeamData(index, userId) ?? 0));
}

/** Whether a team can be sent there: to defend a point of the guild takes none of its actions. */
export const isAvailable = (slot: GuildWarTeamSlot, cell: GuildWarMapCell): boolean =>
  Boolean(slot.battleData) && !placeOf(slot).busy && (isOwn(cell) || actionsLeft(slot) > 0);

/** What can be sent comes first, then what is used up, what is busy, and what has no units. */
function orderOf(slot: GuildWarTeamSlot): number {
  if (!slot.battleData) return 4;
  if (placeOf(slot).busy) return 3;
  return actionsLeft(slot) > 0 ? 1 : 2;
}

/** Entrusted teams of one kind are sorted by their strength, the player's own by their number. */
export const sortTeams = (slots: readonly GuildWarTeamSlot[]): GuildWarTeamSlot[] =>
  [...slots].sort(
    (a, b) => orderOf(a) - orderOf(b) || (a.userId ? (b.battleData?.combat ?? 0) - (a.battleData?.combat ?? 0) : 0),
  );

const askTeams = (userIds: readonly (number | string)[], done: (players: WarPlayer[]) => void): void =>
  guildWarHelper.getBattleDataList({ userIdArr: userIds.map(String), scene: WAR_SCENE }, ({ result }) =>
    done((result?.battleDataArr ?? []).map((player) => ({ ...player, teams: teamsOf(player) }))),
  );

interface WarPlayer {
  userId: number;
  nickname?: Written;
  teams: (WarTeam | null)[];
}

/** All teams of the player; whoever has set up none yet begins with those of the main line. */
export function askOwnTeams(screen: Diza, done: (slots: GuildWarTeamSlot[]) => void): void {
  const unlocks = guildWarHelper.getTeamUnlocks();
  const unlocked = guildWarHelper.getGuildWarLockTeamNum();
  const ask = (): void => {
    if (!screen.isValid) return;
    askUntilKnown(screen, (answered) =>
      askTeams([Invoke.userData.getUserInfo().userId!], ([player]) => {
        const teams = player?.teams ?? [];
        const slots = unlocks.map((unlock, index) => ({
          index,
          unlock,
          battleData: (index < unlocked && teams[index]) || undefined,
        }));
        if (answered()) done(slots);
      }),
    );
  };
  const isSaved = battleDataHelper.getBattleData(LINE_UPS).some(Boolean);
  const list = battleDataHelper.getBattleData(MAIN_LINE_UPS).slice(0, unlocked).filter(Boolean);
  if (isSaved || list.length === 0) ask();
  else battleDataHelper.setBattleData({ ...LINE_UPS, list }, ask, ask);
}

/** The teams that the commanders may send. */
export function askEntrustedTeams(screen: Diza, done: (slots: GuildWarTeamSlot[]) => void): void {
  const owners = Object.keys(Invoke.guildData.getData()?.guildGVGData?.entrustMap ?? {});
  if (owners.length === 0) {
    done([]);
    return;
  }
  askUntilKnown(screen, (answered) =>
    askTeams(owners, (players) => {
      const slots = players.flatMap(({ userId, nickname, teams }) =>
        teams.flatMap((battleData, index) => {
          const { flag, time } = Invoke.guildData.getGuildWarEntrust(index, userId);
          return battleData?.heroDataArr && (flag || time > 0) ? { index, userId, name: nickname, battleData } : [];
        }),
      );
      if (answered()) done(slots);
    }),
  );
}
