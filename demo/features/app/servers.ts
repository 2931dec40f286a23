import { feature } from '../../feature';

/*
 * The game servers that an account may enter.
 */

const DAY = 86_400_000;
const [FLUENT, FULL, MAINTAIN, NOT_OPEN] = [1, 2, 3, 4];

const SERVERS = [
  { gameId: 6, area: '5-7', status: FLUENT, newServerTag: 1, age: 1, name: ['6服 破晓', 'S6 Daybreak'] },
  { gameId: 5, area: '5-7', status: FLUENT, newServerTag: 1, age: 9, name: ['5服 极光', 'S5 Aurora'] },
  { gameId: 4, area: '1-4', status: MAINTAIN, newServerTag: 0, age: 33, name: ['4服 深空', 'S4 Deep Space'] },
  { gameId: 3, area: '1-4', status: FULL, newServerTag: 0, age: 61, name: ['3服 星门', 'S3 Stargate'] },
  { gameId: 2, area: '1-4', status: FULL, newServerTag: 0, age: 70, name: ['2服 远航', 'S2 Voyage'] },
  { gameId: 1, area: '1-4', status: FLUENT, newServerTag: 0, age: 80, name: ['1服 启程', 'S1 Departure'] },
  { gameId: 7, area: '5-7', status: NOT_OPEN, newServerTag: 0, age: -3, name: ['7服 新星', 'S7 Nova'] },
] as const;

type Server = (typeof SERVERS)[number];

/** How many days ago a server opened, with that day itself. */
export const openDay = (id: string): number => (SERVERS.find(({ gameId }) => `${gameId}` === id)?.age ?? 0) + 1;

const [DOWN, NOT_YET] = [1991, 1992];

/** The code with which a server lets nobody in; undefined while it does. */
export function closedBy(id: string): number | undefined {
  const status = SERVERS.find(({ gameId }) => `${gameId}` === id)?.status;
  return { [MAINTAIN]: DOWN, [NOT_OPEN]: NOT_YET }[status ?? FLUENT];
}

const RECOMMENDED = 6;
const WITH_ROLE = 1;

const group = (area: string, fits: (server: Server) => boolean) => ({
  area,
  serverList: SERVERS.filter(fits).map(({ gameId, status, newServerTag }) => ({ gameId, status, newServerTag })),
});

export default feature({
  http: {
    /** The groups in tab order, the servers where the account has a role, and when each server opened. */
    '/api/get_server_list'({ uid }) {
      const roles = uid?.startsWith('new') ? [] : [WITH_ROLE];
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
          openTimes: Object.fromEntries(SERVERS.map(({ gameId, age }) => [gameId, Date.now() - age * DAY])),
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
