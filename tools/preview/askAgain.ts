import { drawAsset } from '@demo/art';
import { LINE_MS, lineTo } from '@demo/line';
import { useDemo } from '@demo/testing';
import { vi } from 'vitest';
import '@/core/AppMain';
import '@/core/ownAssets';
import '@/ui/connectionOverlays';
import { Invoke } from '@/core/services';
import { assets, engine, loadScene, type Node, Prefab, prefabPaths, Toggle, TouchType, tap } from '@/engine';
import { files, provideFiles } from '@/engine/assets/files';
import { touchedNodes } from '@/engine/input/hit';
import { connectorHelper } from '@/net/connectorHelper';
import { socketClient } from '@/net/protocol/SocketClient';
import { login } from '@/testing/login';
import { getWaitParent, resetWaits } from '@/ui/waits';
import { openSample } from './openSample';

/** What may become of the requests that a touch sends, and the seconds after which the client has got over it. */
const FAILURES = { refused: { code: 500, seconds: 3 }, lost: { lost: true, seconds: 15 } };
type Failure = keyof typeof FAILURES;

/** Sent by the client itself, whatever the player touches. */
const BACKGROUND = new Set([
  'game.currencyHandler.heartbeat',
  'game.attrHandler.updateUserCombat',
  'game.midasHandler.flush',
]);
/** A tap on the chosen tab does nothing: the player leaves it and comes back. */
const TABS = /(toggle\d|rankToggle|shop_item[12]|ActivitiesItem\/_btn)$/;
const QUESTIONS = ['Confirm', 'tipsPrefab'];
/** An hour after the server's day has begun: no day ends within the test. */
export const MORNING = new Date('2026-01-07T22:00:00Z');

/** The way to something that can be touched, from its screen down. */
interface Spot {
  readonly places: readonly number[];
  readonly name: string;
}

const complaints: string[] = [];
const demo = await useDemo({ log: (line) => complaints.push(line) });
let failure: Failure | null = null;
let asked: string[] = [];

connectorHelper.onRequest((route) => {
  if (BACKGROUND.has(route)) return;
  asked.push(route);
  if (!failure) return;
  demo.disturb(route, { ...FAILURES[failure], times: 1 });
  // What the client asks on hearing of it, to set things right, is answered.
  setTimeout(() => {
    failure = null;
  }, LINE_MS);
});

export const screens = (): string[] => prefabPaths().filter((path) => !path.startsWith('scenes/'));

/** Brings the sample player into the game, without a window and under a clock that only `run` moves. */
export async function enterGame(uid = 'demo'): Promise<void> {
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  vi.useFakeTimers({
    now: MORNING,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });
  socketClient.open = () => lineTo(demo);
  drawFiles();
  await assets.loadBundle('bundleBattle');
  // Kept, so that whatever a touch opens is there at once.
  for (const prefab of await Promise.all(screens().map((path) => assets.load(Prefab, path)))) prefab.retain();
  await loadScene('mainScene');
  engine.scene.getChildByName('Canvas/_baseRoot')!.active = false;
  await comeIn(uid);
}

export async function comeIn(uid = 'demo'): Promise<void> {
  let isIn = false;
  void login(uid).then(() => {
    isIn = true;
  });
  while (!isIn) await run(0.1);
  // What the client fetches after the login comes bit by bit.
  await run(20, 20);
}

/** The stand-in's art without its server: nothing has to wait for it. */
function drawFiles(): void {
  const { json, bytes } = files;
  const isDrawn = (url: string): boolean => url.startsWith(assets.base);
  const draw = (url: string): unknown => JSON.parse(String(drawAsset(url.slice(assets.base.length))?.body));
  provideFiles({
    json: async (url) => (isDrawn(url) ? draw(url) : json(url)),
    bytes: async (url) => (isDrawn(url) ? new Uint8Array() : bytes(url)),
  });
}

/** Opens a screen and touches everything on it. */
export async function tryOut(path: string): Promise<void> {
  const screen = await open(path);
  for (const spot of spotsOf(screen)) await touch(screen, spot, null);
  await close();
}

/**
 * Touches everything on a screen that can be touched. What asks the server must ask again once its request was refused
 * or got no reply; what doesn't is named, with what is wrong. So is the server, if it has been sent nonsense.
 */
export async function deadSpots(path: string): Promise<Record<string, string>> {
  const dead: Record<string, string> = {};
  const spots = spotsOf(await open(path));
  await close();
  for (const spot of spots) {
    const neighbour = TABS.test(spot.name) ? spots.find((other) => isBeside(other, spot)) : undefined;
    for (const how of ['refused', 'lost'] as const) {
      const fault = await askTwice(path, spot, how, neighbour);
      await close();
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
  const [route] = await touch(screen, spot, how);
  if (!route) return null;
  await run(FAILURES[how].seconds, 5);
  const begin = `After "${route}" was ${how},`;
  if (getWaitParent()!.active) return `${begin} the game takes no touches.`;
  if (tick?.isValid && tick.isChecked !== isTicked) return `${begin} it is shown as done.`;
  await close(screen);
  // What has led elsewhere is touched anew.
  const again = find(screen, spot) ? screen : await reopen(path);
  if (neighbour) await touch(again, neighbour, null);
  // A refusal is over at once: nothing of it reaches the next test.
  const routes = await touch(again, spot, 'refused');
  return routes.includes(route) ? '' : `${begin} it doesn't ask again.`;
}

/** Gives the routes of the requests that go out. If there is a question first, the answer is yes. */
async function touch(screen: Node | null, spot: Spot, how: Failure | null): Promise<string[]> {
  const node = find(screen, spot);
  if (!node) return [];
  asked = [];
  failure = how;
  tap(node);
  await run(0.5, 2);
  const question = opened().findLast(({ name }) => QUESTIONS.includes(name));
  const yes = question?.findDescendant('_btnR');
  if (asked.length === 0 && yes && canBeTouched(yes)) {
    tap(yes);
    await run(0.5, 2);
  }
  failure = null;
  return asked;
}

/** Lets the clock and the game go on; what only waits for promises is done between the frames. */
async function run(seconds: number, frames = 1): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    vi.advanceTimersByTime((seconds / frames) * 1000);
    await new Promise((next) => setImmediate(next));
    engine.step(seconds / frames);
  }
}

// ---- Screens

async function open(path: string): Promise<Node | null> {
  // What is left to chance, such as a puzzle, comes out the same each time.
  let chance = 0.5;
  vi.spyOn(Math, 'random').mockImplementation(() => {
    chance = (chance * 997 + 0.1) % 1;
    return chance;
  });
  const screen = await openSample(path);
  await run(1, 4);
  return screen;
}

async function reopen(path: string): Promise<Node | null> {
  await close();
  return open(path);
}

function opened(): Node[] {
  const canvas = engine.scene.getChildByName('Canvas')!;
  const layers = ['_nodeTop', '_nodeModal'].map((name) => canvas.getChildByName(name)!);
  return [canvas, ...layers].flatMap(({ children }) => children.filter((node) => node.__prefabPath));
}

async function close(except: Node | null = null): Promise<void> {
  for (const node of opened()) if (node !== except) node.destroy();
  if (!except) resetWaits();
  await run(0.2);
}

// ---- What can be touched

function spotsOf(screen: Node | null): Spot[] {
  const spots: Spot[] = [];
  const visit = (node: Node, places: number[], name: string): void => {
    if (canBeTouched(node)) spots.push({ places, name });
    node.children.forEach((child, place) => {
      visit(child, [...places, place], name ? `${name}/${child.name}` : child.name);
    });
  };
  if (screen?.isValid) visit(screen, [], '');
  return spots;
}

function isBeside(spot: Spot, other: Spot): boolean {
  const differ = spot.places.filter((place, i) => place !== other.places[i]);
  return spot.places.length === other.places.length && differ.length === 1;
}

function find(screen: Node | null, { places }: Spot): Node | null {
  const node = places.reduce<Node | undefined>((parent, place) => parent?.children[place], screen ?? undefined);
  return node?.isValid && canBeTouched(node) ? node : null;
}

/** Whether a finger on its middle reaches the node first. */
function canBeTouched(node: Node): boolean {
  if (!node.activeInHierarchy || !node.transform || !node.hasListener(TouchType.End)) return false;
  const { x, y, width, height } = node.transform.rect;
  const [first] = touchedNodes(engine.scene, node.toWorld({ x: x + width / 2, y: y + height / 2 }));
  return first === node;
}
