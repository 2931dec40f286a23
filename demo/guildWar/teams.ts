/*
 * Turns a user id into the teams that fight for it. The player's teams come from the line-ups
 * saved in his user data, anyone else's are worked out from that person's single combat value.
 * Both kinds keep their order, because a garrison names its team by index. The exported functions
 * either join the teams to a profile or give the strength of one team for a battle.
 */
import type { GuildWarGarrison } from '@/guild/war/GuildWarMap';
import type { WarTeam, WarTeams } from '@/guild/war/guildWarHelper';
import type { UserBaseData } from '@/social/UserPages';
import { lineUpPower } from '../battle/power';
import { otherTeam } from '../battle/teams';
import { type Person, personBy } from '../people';
import type { Player } from '../player';

/*
 * Who fights in the season's war, and with which units.
 */

const SCENE = '18-1';
/** Of what the first one has. */
const TEAMS = [1, 0.85, 0.7];

/** What the player has saved for the war; a team without units leaves its place free. */
export function ownTeams(player: Player): (WarTeam | null)[] {
  const saved = player.data.userData.commonCountData?.atkAndDefMap?.[SCENE] ?? [];
  return saved.map((queue) => {
    // An id that is no longer in the bag yields an empty list, which flatMap drops, so a line-up
    // may shrink.
    const units = (queue?.heroIdAliasList ?? []).flatMap((key) => player.data.bagData.heroMap[key ?? ''] ?? []);
    if (units.length === 0) return null;
    const heroDataArr = units.map(({ id: heroId, star, level, syncLevel }) => {
      // A syncLevel of 0 or none falls back to the unit's own level.
      return { heroId, star, level: syncLevel || level };
    });
    return { heroDataArr, combat: lineUpPower(player, queue!.heroIdAliasList) };
  });
}

/** Everybody else has three teams, the first one the best. */
const othersTeams = ({ combat, ...person }: Person): WarTeam[] =>
  TEAMS.map((share, index) => {
    // A combat of 1001 gives 1001, 851 and 701 here; strengthOf does not round and counts the
    // second as 850.85.
    const team = { ...person, combat: Math.round(combat * share) };
    const units = otherTeam(team, index).heroes.map(({ data }) => data);
    return { heroDataArr: units.map(({ heroId, star, level }) => ({ heroId, star, level })), combat: team.combat };
  });

function teamsOf(player: Player, userId: number): (WarTeam | null)[] {
  if (userId === player.userId) return ownTeams(player);
  const person = personBy(player, userId);
  return person ? othersTeams(person) : [];
}

const profileOf = (player: Player, userId: number): UserBaseData => {
  const { nickname, flag, gender, headFrame, level, userStep, gameId } =
    userId === player.userId
      ? { ...(player.data.userData as unknown as Person), gameId: Number(player.gameId) }
      : (personBy(player, userId) ?? {});
  return { userId, nickname, flag, gender: `${gender}`, headFrame, level, userStep, gameId };
};

/** Scenes in which players have other teams than in this war. */
export const sceneTeams = new Map<number | undefined, typeof teamsOf>();

/**
 * A scene without an entry in sceneTeams, or no scene at all, gets the teams of this war. A free
 * place counts as 0, so combatArr and battleDataArr stay aligned.
 */
export function baseDataOf(player: Player, userId: number, scene?: number): UserBaseData {
  const teams = (sceneTeams.get(scene) ?? teamsOf)(player, userId);
  const combatArr = teams.map((team) => team?.combat ?? 0);
  return { ...profileOf(player, userId), combatArr, battleDataArr: teams };
}

export const battleDataOf = (player: Player, userId: number): WarTeams => ({
  ...profileOf(player, userId),
  battleTeamArr: teamsOf(player, userId),
});

/**
 * An empty place, a missing index or an unknown person gives 0, and the war does not send an
 * entrusted team of strength 0.
 */
export function strengthOf(player: Player, { userId, index }: GuildWarGarrison): number {
  if (userId === player.userId) return ownTeams(player)[index]?.combat ?? 0;
  return (personBy(player, userId)?.combat ?? 0) * TEAMS[index];
}
