import type { HuntTeam } from '@/modes/challenge/hunt/huntRecords';
import type { HuntTeams } from '@/modes/challenge/hunt/huntTeamData';
import type { FriendRecord } from '@/social/friends/friendData';
import { between, int, takes } from '../../args';
import { foughtBattle, runBattle, runningBattles } from '../../battle/battles';
import { npcTeam, otherTeam } from '../../battle/teams';
import { type DeepPartial, feature, refuse } from '../../feature';
import { LEADERS, NOT_NOW, openMap } from '../../hunt';
import { later } from '../../later';
import { DELETED, merge } from '../../merge';
import { OTHERS } from '../../others';
import type { Player } from '../../player';
import { mentionedIn } from '../social/mentions';
import { huntTeams } from './hunt';

/*
 * Teams of two that hunt the leader of a map together. As soon as both are there a countdown runs, at the end of which
 * the battle begins by itself.
 */

const SCENE = 21;
const SEATS = 2;
/** Seconds from a full team to its battle, and until somebody joins the player. */
const [COUNTDOWN, JOINS] = [10, 6];
/** Who is in another battle then is waited for. */
const AGAIN = 2;

const stores = new WeakMap<Player, HuntTeams>();
let lastTeam = 100;

function teamsOf(player: Player): HuntTeams {
  const teams = stores.get(player) ?? { teamMap: {}, selfTeamIncId: 0 };
  stores.set(player, teams);
  return teams;
}

function change(player: Player, delta: DeepPartial<HuntTeams>): void {
  player.push('on_pve_hunt_team_change', merge(teamsOf(player), delta));
}

mentionedIn(teamsOf, change);

const memberOf = ({ userId, nickname, flag }: Pick<FriendRecord, 'userId' | 'nickname' | 'flag'>) => {
  return { userId, nickname, flag: String(flag) };
};
const selfOf = ({ data }: Player) => memberOf(data.userData as unknown as FriendRecord);

const newTeam = (finalEventId: number, [captain, ...others]: ReturnType<typeof memberOf>[]): HuntTeam => ({
  teamUserId: captain.userId,
  createTime: Date.now(),
  finalEventId,
  fullTime: others.length + 1 === SEATS ? Date.now() : 0,
  userMap: Object.fromEntries([captain, ...others].map((member) => [member.userId, member])),
});

/** Those of others for the leader of a map: two with room, and a full one. */
function othersTeams(map: number): Record<string, HuntTeam> {
  const [a, b, c, d] = OTHERS.slice(3 * map, 3 * map + 4).map(memberOf);
  const { id } = LEADERS[map - 1];
  return {
    [10 * map + 1]: newTeam(id, [a]),
    [10 * map + 2]: newTeam(id, [b, c]),
    [10 * map + 3]: newTeam(id, [d]),
  };
}

/** The player's own team, if he has one. */
function ownTeam(player: Player): [id: number, team: HuntTeam] {
  const { teamMap, selfTeamIncId } = teamsOf(player);
  return [selfTeamIncId, teamMap[selfTeamIncId] ?? refuse(NOT_NOW)];
}

function enter(player: Player, teamIncId: number, member: ReturnType<typeof memberOf>): void {
  const fullTime = Date.now();
  change(player, { teamMap: { [teamIncId]: { fullTime, userMap: { [member.userId]: member } } } });
  later(COUNTDOWN, () => startBattle(player, teamIncId, fullTime));
}

/** Somebody joins the player's team, if it is still there and has room. */
export function joinPlayer(player: Player, teamIncId: number): void {
  const { teamMap } = teamsOf(player);
  const free = OTHERS.find(({ userId }) => Object.values(teamMap).every(({ userMap }) => !(userId in userMap)));
  if (free && teamMap[teamIncId]?.fullTime === 0) enter(player, teamIncId, memberOf(free));
}

/** Both fight the leader with their own units; it is beaten if one of them wins. */
export function startBattle(player: Player, teamIncId: number, fullTime: number): void {
  const team = teamsOf(player).teamMap[teamIncId];
  if (team?.fullTime !== fullTime) return;
  if (runningBattles(player).has(SCENE)) {
    later(AGAIN, () => startBattle(player, teamIncId, fullTime));
    return;
  }
  change(player, { teamMap: { [teamIncId]: DELETED as never }, selfTeamIncId: 0 });
  const { map, group } = LEADERS.find(({ id }) => id === team.finalEventId)!;
  const { eventMap, bFinished } = player.data.userData.pveHuntData.mapData[map];
  if (bFinished) return;
  const eventIncId = Object.keys(eventMap).find((id) => eventMap[id].eventId === team.finalEventId);
  const mate = OTHERS.find(({ userId }) => userId !== player.userId && userId in team.userMap)!;
  const mapId = [SCENE, map, eventIncId, team.finalEventId, 0].join('_');
  const pairs = [...huntTeams(player), otherTeam(mate)].map((side) => [side, npcTeam(group)] as const);
  const report = foughtBattle(mapId, pairs, `${player.userId}/${teamIncId}/${fullTime}`);
  if (report.result.some(({ winTeamId }) => winTeamId === 1)) report.winTeamId = 1;
  runBattle(player, report);
}

const place = { mapIndex: between(1, LEADERS.length), finalEventId: int };

/** Whoever hunts a leader needs a line-up, and no other team. */
function checkFree(player: Player, mapIndex: number, finalEventId: number): void {
  if (openMap(player, mapIndex).finalEventId !== finalEventId || teamsOf(player).selfTeamIncId) refuse(NOT_NOW);
  huntTeams(player);
}

export default feature({
  routes: {
    'game.huntHandler.getTeams': takes({ mapIndex: place.mapIndex }, (player, { mapIndex }) => {
      openMap(player, mapIndex);
      const teams = teamsOf(player);
      teams.teamMap = { ...othersTeams(mapIndex), ...teams.teamMap };
      return teams;
    }),

    'game.huntHandler.createTeam': takes(place, (player, { mapIndex, finalEventId }) => {
      checkFree(player, mapIndex, finalEventId);
      const selfTeamIncId = ++lastTeam;
      change(player, { teamMap: { [selfTeamIncId]: newTeam(finalEventId, [selfOf(player)]) }, selfTeamIncId });
      later(JOINS, () => joinPlayer(player, selfTeamIncId));
    }),

    'game.huntHandler.joinTeam': takes(
      { teamIncId: int, ...place },
      (player, { teamIncId, mapIndex, finalEventId }) => {
        checkFree(player, mapIndex, finalEventId);
        const team = teamsOf(player).teamMap[teamIncId];
        if (team?.finalEventId !== finalEventId || team.fullTime) refuse(NOT_NOW);
        change(player, { selfTeamIncId: teamIncId });
        enter(player, teamIncId, selfOf(player));
      },
    ),

    'game.huntHandler.dissolveTeam': (player) => {
      const [id, { teamUserId }] = ownTeam(player);
      if (teamUserId !== player.userId) refuse(NOT_NOW);
      change(player, { teamMap: { [id]: DELETED as never }, selfTeamIncId: 0 });
    },

    'game.huntHandler.exitTeam': takes({ teamIncId: int }, (player, { teamIncId }) => {
      const [id, { teamUserId }] = ownTeam(player);
      if (id !== teamIncId || teamUserId === player.userId) refuse(NOT_NOW);
      const userMap = { [player.userId]: DELETED as never };
      change(player, { teamMap: { [id]: { fullTime: 0, userMap } }, selfTeamIncId: 0 });
    }),
  },

  tables: {
    fb_hunt_config: [{ name: 'team_boss_intime', value: [COUNTDOWN] }],
  },

  texts: {
    '9_hunt_77': ['战斗即将开始{0}', 'The battle begins {0}'],
  },
});
