import { type ActivityInfo, ActivityType } from '@/timed/activityTypes';
import { type Args, answer, argsOf, type Handler } from './args';
import { bodiesOf, valuesIn } from './bodies';
import type { Body } from './feature';
import { activityArgs } from './features/activities/activities';
import { FIRST_ID } from './features/economy/pay';
import type { Player } from './player';
import { routes, World } from './world';

/*
 * All that the stand-in can be asked, for tests that try it with whatever fits among what is in a player's data.
 */

/** Saves whatever it is sent, ends what others need, or says nothing of days. */
const NOT_ASKED = /debug|payHandler|BattleData$|BattleName|exit|kick|dissol|delete|changeGuild|activityHandler.handle/i;
/** How much of what is tried for a request may succeed. */
const FOUND = 3;

export interface Request {
  name: string;
  route: string;
  body: Body;
}

export function isDone(act: () => void): boolean {
  try {
    act();
    return true;
  } catch {
    return false;
  }
}

export const succeeds = (player: Player, { route, body }: Omit<Request, 'name'>): boolean =>
  isDone(() => answer(routes.get(route)!, player, structuredClone(body)));

/** Has bought everything once: cards and passes have something for later days. */
export function newCustomer(): Player {
  const player = new World().player('demo');
  const buy = (payId: number): boolean => succeeds(player, { route: 'game.payHandler.pay', body: { payId, ext: {} } });
  for (let payId = FIRST_ID; buy(payId); ) payId++;
  return player;
}

interface Kind {
  name: string;
  route: string;
  args: Args;
  /** What belongs to it, beside all that players have. */
  own?: object;
  fill(body: Body): Body;
}

/** What is asked for an activity goes by what the activity says of itself. */
function kindsOf([route, handler]: [string, Handler], activities: readonly ActivityInfo[]): Kind[] {
  const { activityId: isForOne, ...args } = argsOf(handler);
  const kind = { name: route.slice(5), route, args };
  if (!isForOne) return [{ ...kind, fill: (body) => body }];
  return activities.map(({ activityId, dataList }) => ({
    ...kind,
    own: dataList,
    fill: (body) => ({ ...body, activityId }),
  }));
}

/** Each activity takes its own. */
function kinds(player: Player): Kind[] {
  const { activityList } = answer(routes.get('game.activityHandler.getList')!, player, {}) as {
    activityList: ActivityInfo[];
  };
  return [
    ...[...routes].filter(([route]) => !NOT_ASKED.test(route)).flatMap((route) => kindsOf(route, activityList)),
    ...activityArgs().map(({ type, activityId, args }) => ({
      name: ActivityType[type],
      route: 'game.activityHandler.handle',
      args,
      fill: (body: Body): Body => ({ type, args: { activityId, ...body } }),
    })),
  ];
}

/** Tries everything, and hands out what works of each kind. */
export function* tryAll(player: Player, works: (request: Request) => boolean): Generator<Request[]> {
  const all = valuesIn(player.data);
  for (const { name, route, args, own, fill } of kinds(player)) {
    const found: Request[] = [];
    const values = own ? [...new Set([...valuesIn(own), ...all])] : all;
    for (const body of bodiesOf(args, values)) {
      const request = { name, route, body: fill(body) };
      if (found.length < FOUND && works(request)) found.push(request);
    }
    yield found;
  }
}
