import { LINE_MS } from '@demo/line';
import { Invoke } from '@/core/services';
import { getWaitParent } from '@/core/waits';
import { type Node, Toggle } from '@/engine';
import { connectorHelper } from '@/net/connectorHelper';
import {
  BACKGROUND,
  close,
  comeIn,
  complaints,
  demo,
  find,
  open,
  reopen,
  run,
  type Spot,
  spotsOf,
  tabBeside,
  touch,
} from './play';

/** What may become of the requests that a touch sends, and the seconds after which the client has got over it. */
const FAILURES = { refused: { code: 500, seconds: 3 }, lost: { lost: true, seconds: 15 } };
type Failure = keyof typeof FAILURES;

let failure: Failure | null = null;

connectorHelper.onRequest((route) => {
  if (!failure || BACKGROUND.has(route)) return;
  demo.disturb(route, { ...FAILURES[failure], times: 1 });
  // What the client asks on hearing of it, to set things right, is answered.
  setTimeout(() => {
    failure = null;
  }, LINE_MS);
});

/**
 * Touches everything on a screen that can be touched. What asks the server must ask again once its request was refused
 * or got no reply; what doesn't is named, with what is wrong. So is the server, if it has been sent nonsense.
 */
export async function deadSpots(path: string): Promise<Record<string, string>> {
  const dead: Record<string, string> = {};
  const spots = spotsOf(await open(path));
  await close();
  for (const spot of spots) {
    const neighbour = tabBeside(spot, spots);
    for (const how of ['refused', 'lost'] as const) {
      let fault = await askTwice(path, spot, how, neighbour);
      await close();
      // What a page fetches by itself may fall together with a touch, but not twice.
      if (fault) {
        fault = await askTwice(path, spot, how, neighbour);
        await close();
      }
      if (fault) dead[spot.name] = fault;
      if (fault === null) break;
    }
  }
  // A request that the real server wouldn't understand.
  if (complaints.length > 0) dead.server = complaints.splice(0).join('\n');
  // The login screens lead out of the game.
  if (!Invoke.Net.isLogin()) await comeIn();
  return dead;
}

/** Gives what is wrong, an empty text if all is well, and null if the touch asks nothing. */
async function askTwice(path: string, spot: Spot, how: Failure, neighbour?: Spot): Promise<string | null> {
  const screen = await open(path);
  const tick = neighbour ? null : find(screen, spot)?.getComponent(Toggle);
  const isTicked = tick?.isChecked;
  const asked = await touchIn(how, screen, spot);
  const [route] = asked;
  if (!route) return null;
  const count = asked.length;
  await run(FAILURES[how].seconds, 5);
  const begin = `After "${route}" was ${how},`;
  if (getWaitParent()!.active) return `${begin} the game takes no touches.`;
  if (tick?.isValid && tick.isChecked !== isTicked) return `${begin} it is shown as done.`;
  // Once a lost line is back, pages ask by themselves.
  if (asked.includes(route, count)) return '';
  await close(screen);
  // What has led elsewhere is touched anew.
  const again = find(screen, spot) ? screen : await reopen(path);
  if (neighbour) await touch(again, neighbour);
  // A refusal is over at once: nothing of it reaches the next test.
  const routes = await touchIn('refused', again, spot);
  return routes.includes(route) ? '' : `${begin} it doesn't ask again.`;
}

/** Touches while requests fail; gives their routes, to which those are added that follow until the next touch. */
async function touchIn(how: Failure, screen: Node | null, spot: Spot): Promise<string[]> {
  failure = how;
  const routes = await touch(screen, spot);
  failure = null;
  return routes;
}
