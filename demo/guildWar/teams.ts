import type { GuildWarGarrison } from '@/guild/war/GuildWarMap';
import type { WarTeam, WarTeams } from '@/guild/war/guildWarHelper';
import type { UserBaseData } from '@/social/UserPages';
import { attributesOf, combatOf } from '../battle/attributes';
import { whenStronger } from '../features/app/account';
import { briefOf } from '../features/guild/guild';
import { otherBy } from '../others';
import type { Player } from '../player';

/*
 * Who fights in the season's war, and with which units.
 */

const SCENE = '18-1';
const TEAMS = 3;
const UNITS = [20401, 22401, 21403, 23403, 20405];

const measures = new WeakMap<Player, number>();
whenStronger((player) => measures.delete(player));

/** The combat of the player's best five units: what others are measured by, so that nobody is out of reach. */
export function measure(player: Player): number {
  let sum = measures.get(player);
  if (sum === undefined) {
    const all = Object.values(player.data.bagData.heroMap).map((unit) => combatOf(attributesOf(player, unit)));
    sum = all
      .sort((a, b) => b - a)
      .slice(0, UNITS.length)
      .reduce((total, combat) => total + combat, 0);
    measures.set(player, sum);
  }
  return sum;
}

/** What the player has saved for the war; a team without units leaves its place free. */
export function ownTeams(player: Player): (WarTeam | null)[] {
  const saved = player.data.userData.commonCountData?.atkAndDefMap?.[SCENE] ?? [];
  return saved.map((queue) => {
    const units = (queue?.heroIdAliasList ?? []).flatMap((key) => player.data.bagData.heroMap[key ?? ''] ?? []);
    if (units.length === 0) return null;
    const heroDataArr = units.map(({ id, star, level }) => ({ heroId: id, star, level }));
    return { heroDataArr, combat: units.reduce((sum, unit) => sum + combatOf(attributesOf(player, unit)), 0) };
  });
}

/** Everybody else has three teams, the first one the best. */
const othersTeams = (player: Player, userId: number): WarTeam[] =>
  Array.from({ length: TEAMS }, (_, index) => ({
    heroDataArr: UNITS.slice(0, 5 - index).map((heroId, i) => ({
      heroId,
      star: 7 - ((userId + i + index) % 4),
      level: 62 - (userId % 18) - 3 * index,
    })),
    combat: Math.round(measure(player) * (0.95 - (userId % 24) * 0.015 - index * 0.15)),
  }));

const teamsOf = (player: Player, userId: number): (WarTeam | null)[] =>
  userId === player.userId ? ownTeams(player) : othersTeams(player, userId);

const profileOf = (player: Player, userId: number): UserBaseData & { level?: number } => {
  const { nickname, flag, gender, headFrame, level } =
    userId === player.userId
      ? (player.data.userData as unknown as UserBaseData & { level: number })
      : (otherBy(userId) ?? briefOf(userId - 7000));
  return { userId, nickname, flag, gender: `${gender}`, headFrame, level, userStep: 1 + ((level ?? 1) % 9) };
};

/** Scenes in which players have other teams than in this war. */
export const sceneTeams = new Map<number | undefined, typeof teamsOf>();

export function baseDataOf(player: Player, userId: number, scene?: number): UserBaseData {
  const teams = (sceneTeams.get(scene) ?? teamsOf)(player, userId);
  const gameId = otherBy(userId)?.gameId ?? Number(player.gameId);
  const combatArr = teams.map((team) => team?.combat ?? 0);
  return { ...profileOf(player, userId), gameId, combatArr, battleDataArr: teams };
}

export const battleDataOf = (player: Player, userId: number): WarTeams => ({
  ...profileOf(player, userId),
  battleTeamArr: teamsOf(player, userId),
});

export const strengthOf = (player: Player, { userId, index }: GuildWarGarrison): number =>
  teamsOf(player, userId)[index]?.combat ?? 0;
