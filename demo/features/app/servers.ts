import { DAY } from '../../durations';
import { feature } from '../../feature';
import { refreshDay } from '../../refreshDay';

/*
 * The game servers that an account may enter.
 */

const [FLUENT, FULL, MAINTAIN, NOT_OPEN] = [1, 2, 3, 4];

/** How many days ago each had opened when the first player came. */
const SERVERS = [
  { gameId: 6, area: '5-7', status: FLUENT, age: 1, name: ['6服 破晓', 'S6 Daybreak'] },
  { gameId: 5, area: '5-7', status: FLUENT, age: 9, name: ['5服 极光', 'S5 Aurora'] },
  { gameId: 4, area: '1-4', status: MAINTAIN, age: 33, name: ['4服 深空', 'S4 Deep Space'] },
  { gameId: 3, area: '1-4', status: FULL, age: 61, name: ['3服 星门', 'S3 Stargate'] },
  { gameId: 2, area: '1-4', status: FULL, age: 70, name: ['2服 远航', 'S2 Voyage'] },
  { gameId: 1, area: '1-4', status: FLUENT, age: 80, name: ['1服 启程', 'S1 Departure'] },
  { gameId: 7, area: '5-7', status: FLUENT, age: -3, name: ['7服 新星', 'S7 Nova'] },
] as const;
const NEW_FOR = 14;

type Server = (typeof SERVERS)[number];

let firstDay = Number.POSITIVE_INFINITY;

function ageOf({ age }: Server, day = refreshDay()): number {
  firstDay = Math.min(firstDay, day);
  return age + day - firstDay;
}

const statusOf = (server: Server): number => (ageOf(server) < 0 ? NOT_OPEN : server.status);

const find = (id: string): Server | undefined => SERVERS.find(({ gameId }) => `${gameId}` === id);

/** How many days a server is open on a refresh day, with the first one. */
export function openDay(id: string, day?: number): number {
  const server = find(id);
  return server ? ageOf(server, day) + 1 : 1;
}

const [DOWN, NOT_YET] = [1991, 1992];

/** The code with which a server lets nobody in; undefined while it does. */
export function closedBy(id: string): number | undefined {
  const server = find(id);
  return { [MAINTAIN]: DOWN, [NOT_OPEN]: NOT_YET }[server ? statusOf(server) : FLUENT];
}

export const RECOMMENDED = 6;

/** Where an account has played, by the numbers of the servers; all but new ones have begun on the first. */
const played = new Map<string, readonly number[]>();
const rolesOf = (uid = ''): readonly number[] => played.get(uid) ?? (uid.startsWith('new') ? [] : [1]);

const group = (area: string, fits: (server: Server) => boolean) => ({
  area,
  serverList: SERVERS.filter(fits).map((server) => ({
    gameId: server.gameId,
    status: statusOf(server),
    newServerTag: Number(ageOf(server) >= 0 && ageOf(server) < NEW_FOR),
  })),
});

export default feature({
  entered: ({ uid, gameId }) => void played.set(uid, [...new Set([...rolesOf(uid), Number(gameId)])]),

  http: {
    /** The groups in tab order, the servers where the account has a role, and when each server opened. */
    '/api/get_server_list'({ uid }) {
      const roles = rolesOf(uid);
      const groups = [
        group('role', ({ gameId }) => roles.includes(gameId)),
        group('recommend', ({ gameId }) => gameId === RECOMMENDED),
        ...[...new Set(SERVERS.map(({ area }) => area))].map((area) => group(area, (server) => server.area === area)),
      ];
      return {
        code: 200,
        result: {
          groups: groups.filter(({ serverList }) => serverList.length > 0),
          roles,
          openTimes: Object.fromEntries(SERVERS.map((server) => [server.gameId, Date.now() - ageOf(server) * DAY])),
        },
      };
    },
  },

  codes: {
    [DOWN]: ['服务器维护中，请稍后再来', 'This server is down for maintenance'],
    [NOT_YET]: ['服务器尚未开放', 'This server has not opened yet'],
  },

  texts: Object.fromEntries(SERVERS.map(({ gameId, name }) => [`server_${gameId}`, name])),
});
