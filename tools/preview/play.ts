import { drawAsset } from '@demo/art';
import { HOUR, MINUTE } from '@demo/durations';
import { lineTo } from '@demo/line';
import { merge } from '@demo/merge';
import { DIAMOND, GOLD, Player } from '@demo/player';
import { dayStart, refreshDay } from '@demo/refreshDay';
import { useDemo } from '@demo/testing';
import { vi } from 'vitest';
import '@/app/AppMain';
import '@/core/ownAssets';
import '@/devtools';
import '@/ui/overlays/connectionOverlays';
import { resetWaits } from '@/core/waits';
import {
  assets,
  engine,
  loadScene,
  type Node,
  Prefab,
  prefabPaths,
  Toggle,
  ToggleGroup,
  TouchType,
  tap,
} from '@/engine';
import { files, provideFiles } from '@/engine/assets/files';
import { touchedNodes } from '@/engine/input/hit';
import { connectorHelper } from '@/net/connectorHelper';
import { socketClient } from '@/net/protocol/SocketClient';
import { login, showNotices } from '@/testing/login';
import { openSample } from './openSample';
import { standIn } from './units';

/*
 * The whole game without a window, for tests that open and touch all its screens:
 *
 *     await enterGame();
 *     const screen = await open('public/prefabs/getItems');
 *     for (const spot of spotsOf(screen)) await touch(screen, spot);
 *     await close();
 */

/** An hour after the next day has begun, so that none ends within the test. Players come with it, not before. */
export const MORNING = new Date(dayStart(refreshDay() + 1) + HOUR);
vi.useFakeTimers({ now: MORNING, toFake: ['Date'] });
/** Sent by the client itself, whatever the player touches. */
export const BACKGROUND = new Set([
  'game.currencyHandler.heartbeat',
  'game.attrHandler.updateUserCombat',
  'game.midasHandler.flush',
  // The duel goes on by the clock.
  'game.arenaLevelHandler.getGussUsers',
  'game.arenaLevelHandler.getRank123',
]);
/** Seconds after which a broken line is forgotten. */
const BACK = 12;
const TABS =
  /(toggle\d|rankToggle|shop_item[12]|ActivitiesItem\/_btn|\/tab\/_btn|tabs\/\w+|_btnAreas\/\w+|buildPrefabTab\/_bg0)$/;
const QUESTIONS = ['Confirm', 'tipsPrefab', 'asToastPrefab'];

/** The way to something that can be touched, from its screen down. */
export interface Spot {
  readonly places: readonly number[];
  readonly name: string;
  /** One of the toggles beside it is always chosen. */
  readonly isInGroup: boolean;
}

/** What the server could not understand. */
export const complaints: string[] = [];
export const demo = await useDemo({ log: (line) => complaints.push(line) });
let asked: string[] = [];

connectorHelper.onRequest((route) => {
  if (!BACKGROUND.has(route)) asked.push(route);
});

export const screens = (): string[] => prefabPaths().filter((path) => !path.startsWith('scenes/'));

/** Brings the sample player into the game, without a window and under a clock that only `run` moves. */
export async function enterGame(uid = 'demo'): Promise<void> {
  showNotices();
  for (const method of ['log', 'warn', 'error'] as const) vi.spyOn(console, method).mockReturnValue();
  vi.useFakeTimers({
    now: MORNING,
    toFake: ['setTimeout', 'clearTimeout', 'setInterval', 'clearInterval', 'Date', 'performance'],
  });
  keepOthersQuiet();
  socketClient.open = () => listen(lineTo(demo));
  standIn.become = (idAlias, state) => void merge(demo.player(uid).data.bagData.heroMap[idAlias], state);
  standIn.changeUser = (delta) => void merge(demo.player(uid).data.userData, delta);
  drawFiles();
  await assets.loadBundle('bundleBattle');
  // Kept, so that whatever a touch opens is there at once.
  for (const prefab of await Promise.all(screens().map((path) => assets.load(Prefab, path)))) prefab.retain();
  await enterCity();
  await comeIn(uid);
}

/** What others do every few minutes would be taken for what a touch does. */
function keepOthersQuiet(): void {
  const { whileOnline } = Player.prototype;
  vi.spyOn(Player.prototype, 'whileOnline').mockImplementation(function (this: Player, ms, act) {
    if (ms <= MINUTE) whileOnline.call(this, ms, act);
  });
}

/** What is on its way over the real network. */
const answers = new Set<Promise<Response>>();
const { fetch } = globalThis;
globalThis.fetch = async (...request) => {
  const answer = fetch(...request).then(async (reply) => new Response(await reply.arrayBuffer(), reply));
  answers.add(answer);
  return answer.finally(() => answers.delete(answer));
};

/** Back to where screens are opened, should a touch have led to a battle. */
export async function enterCity(): Promise<void> {
  const city = (): Node | null => engine.scene?.getChildByName('Canvas/_baseRoot') ?? null;
  if (city()) return;
  await loadScene('mainScene');
  city()!.active = false;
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

/** What the server has said while nobody was to hear it. */
let unheard: (() => void)[] | null = null;

function listen(line: WebSocket): WebSocket {
  let hear: WebSocket['onmessage'] = null;
  const hearLater = (event: MessageEvent): void => {
    if (unheard) unheard.push(() => hear?.call(line, event));
    else hear?.call(line, event);
  };
  return Object.defineProperty(line, 'onmessage', {
    get: () => hearLater,
    set: (listener) => {
      hear = listener;
    },
  });
}

/** From here on the server does what it is asked, but nothing of it reaches the player. */
export function goDeaf(): void {
  unheard = [];
}

/** The line was only slow, or else it breaks and the game finds its way back. */
export async function hearAgain(isLost: boolean): Promise<void> {
  const late = unheard ?? [];
  unheard = null;
  if (isLost) socketClient.disconnect();
  else for (const tell of late) tell();
  await run(isLost ? BACK : 0.5, isLost ? 40 : 2);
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

/**
 * Lets the clock and the game go on; what only waits for promises is done between the frames. The clock waits for the
 * network, or a busy machine would have answers come too late.
 */
export async function run(seconds: number, frames = 1): Promise<void> {
  for (let frame = 0; frame < frames; frame++) {
    vi.advanceTimersByTime((seconds / frames) * 1000);
    await Promise.allSettled(answers);
    await new Promise((next) => setImmediate(next));
    engine.step(seconds / frames);
  }
}

// ---- Screens

export async function open(path: string): Promise<Node | null> {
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

/** All that lies over the city. */
export function opened(): Node[] {
  const canvas = engine.scene.getChildByName('Canvas')!;
  const layers = ['_nodeTop', '_nodeModal', '_nodeBattle3dLoad'].map((name) => canvas.getChildByName(name));
  // Samples may place more than one of a widget there.
  return [...canvas.children.filter((node) => node.__prefabPath), ...layers.flatMap((layer) => layer?.children ?? [])];
}

export async function close(except: Node | null = null): Promise<void> {
  for (const node of opened()) if (node !== except) node.destroy();
  if (!except) resetWaits();
  await run(0.2);
}

export async function reopen(path: string): Promise<Node | null> {
  await close();
  return open(path);
}

export function textsOn(node: Node): string[] {
  if (node.fade?.opacity === 0) return [];
  const text = (node.look as { string?: string } | null)?.string;
  const inner = node.children.flatMap((child) => (child.activeInHierarchy ? textsOn(child) : []));
  return text ? [text, ...inner] : inner;
}

/** Gives the player so much gold and so many diamonds. */
export function fillPurse(num: number, uid = 'demo'): void {
  const purse = [GOLD, DIAMOND].map((id) => [id, { id, idAlias: String(id), num }]);
  demo.player(uid).changeBag({ propMap: Object.fromEntries(purse) });
}

// ---- Touches

/** Gives the routes of the requests that go out. If there is a question first, it is heard, and the answer is yes. */
export async function touch(screen: Node | null, spot: Spot, hear?: (question: Node) => void): Promise<string[]> {
  const node = find(screen, spot);
  if (!node) return [];
  asked = [];
  tap(node);
  await run(0.5, 2);
  const question = opened().findLast(({ name }) => QUESTIONS.includes(name));
  const yes = question?.findDescendant('_btnR');
  if (asked.length === 0 && question && yes && canBeTouched(yes)) {
    hear?.(question);
    tap(yes);
    await run(0.5, 2);
  }
  return asked;
}

type Attempt = (screen: Node | null, spot: Spot) => Promise<unknown>;

/** Tries everything that can be touched on a screen, which is opened anew once a touch has led elsewhere. */
export async function tryAll(path: string, attempt: Attempt, inOrder = (spots: Spot[]) => spots): Promise<void> {
  let screen = await open(path);
  for (const spot of inOrder(spotsOf(screen))) {
    if (!find(screen, spot)) {
      await close();
      screen = await open(path);
    }
    await attempt(screen, spot);
    await enterCity();
    await close(screen);
  }
  await close();
}

export function spotsOf(screen: Node | null): Spot[] {
  const spots: Spot[] = [];
  const visit = (node: Node, places: number[], name: string, isBelowGroup: boolean): void => {
    const isInGroup = isBelowGroup && node.getComponent(Toggle) !== null;
    if (canBeTouched(node)) spots.push({ places, name, isInGroup });
    const hasGroup = isBelowGroup || node.getComponent(ToggleGroup) !== null;
    node.children.forEach((child, place) => {
      visit(child, [...places, place], name ? `${name}/${child.name}` : child.name, hasGroup);
    });
  };
  if (screen?.isValid) visit(screen, [], '', false);
  return spots;
}

/** A tap on the chosen tab does nothing: the player leaves it for another, and comes back. */
export function tabBeside(tab: Spot, spots: readonly Spot[]): Spot | undefined {
  const depth = tab.places.length;
  const isBeside = ({ places, isInGroup }: Spot): boolean => {
    const differ = [...places.keys()].filter((i) => places[i] !== tab.places[i]);
    if (places.length !== depth || differ.length !== 1) return false;
    return tab.isInGroup ? isInGroup && differ[0] === depth - 1 : TABS.test(tab.name);
  };
  return spots.find(isBeside);
}

export function find(screen: Node | null, { places }: Spot): Node | null {
  const node = places.reduce<Node | undefined>((parent, place) => parent?.children[place], screen ?? undefined);
  return node?.isValid && canBeTouched(node) ? node : null;
}

/** Whether a finger on its middle reaches the node first. */
function canBeTouched(node: Node): boolean {
  if (!node.activeInHierarchy || !node.transform) return false;
  if (!hears(node)) return false;
  const { x, y, width, height } = node.transform.rect;
  const [first] = touchedNodes(engine.scene, node.toWorld({ x: x + width / 2, y: y + height / 2 }));
  // What only widens a button hears nothing itself.
  return first === node || (first?.parent === node && !hears(first));
}

const hears = (node: Node): boolean => node.hasListener(TouchType.End) || node.getComponent(Toggle) !== null;
