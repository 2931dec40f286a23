import { resolve } from 'node:path';
import type { Browser, Page } from 'playwright-core';
import { afterAll, expect } from 'vitest';
import type { Invoke } from '@/core/services';
import type { engine, Node } from '@/engine';
import type { isCovered } from '@/engine/input/hit';
import { ahead, moveClock, passTurn } from '@/testing/day';
import { launch } from '../tools/browser.mjs';

declare global {
  /** What test pages let the console reach; see src/main.ts. */
  var game: { engine: typeof engine; Invoke: typeof Invoke; isCovered: typeof isCovered };
}

/** The folder of the build; `npm run e2e` has one of its own. */
const DIST = process.env.DIST ?? 'dist';

/** The built stand-in server, so that the page and its server are those that players of the demo get. */
const { startDemo } = (await import(resolve(DIST, 'demo/server.js'))) as typeof import('@demo/server');

type Demo = Awaited<ReturnType<typeof startDemo>>;
export const serve = (): Promise<Demo> => startDemo({ port: 0, page: `${DIST}/page`, log: () => {} });
export const addressOf = (demo: Demo, page = '/', uid = 'demo'): string =>
  `${demo.address}${page}?uid=${uid}&host=127.0.0.1&port=${demo.port}&localClientCfg=1`;

let browser: Browser | undefined;
afterAll(() => browser?.close());

/** Software draws, on a machine that may be busy. */
const WAIT = 120_000;
/** Milliseconds between two taps. */
const UNHURRIED = 300;

const LOGIN_FAILED = '登录失败，请重试';

/**
 * The client in a real browser, played from outside:
 *
 *     const game = await openGame({ uid: 'demo' });
 *     await game.tap('_btnLogin');
 *     await game.sees('Commander');
 *
 * Nodes are named by their names, by paths such as "Confirm/_btnR", or by their whole text: '"Commander"'. Hidden ones
 * don't count.
 */
export class Game {
  /** What the page printed as errors; a test that expects some empties it. */
  readonly errors: string[] = [];
  private lastTap = 0;

  constructor(
    readonly page: Page,
    readonly demo: Demo,
  ) {
    page.on('console', (message) => {
      if (message.type() === 'error') this.errors.push(message.text());
    });
    page.on('pageerror', (error) => this.errors.push(error.stack ?? error.message));
  }

  /** From the login screen into the game. On a device that has played `before`, notices and agreement are settled. */
  async enter({ before = false } = {}): Promise<void> {
    if (!before) {
      await this.tap('noticePrefab/_btnClose');
      await this.misses('noticePrefab');
      await this.tap('_toggleAgree');
    }
    // The client picks a server once it has their list.
    await this.sees('服 ');
    // On a busy machine the server may answer too late; players would try again, too.
    for (let tries = 3; !(await this.login()); this.errors.splice(0)) {
      if (--tries === 0) await this.fail('The login failed.');
    }
  }

  /** Whether the player has got in. */
  private async login(): Promise<boolean> {
    await this.tap('_btnLogin');
    const end = await this.page
      .waitForFunction(loginEnd, LOGIN_FAILED, { polling: 50 })
      .catch(() => this.fail('The login did not end.'));
    return (await end.jsonValue()) === 'in';
  }

  /** Where a node's centre is in the window, once it shows and, unless it may be `covered`, can be touched. */
  async find(name: string, covered = false): Promise<{ x: number; y: number }> {
    const where = covered ? spotOf : placeOf;
    const place = await this.page
      .waitForFunction(where, name, { polling: 50 })
      .catch(() => this.fail(`"${name}" did not show.`));
    return (await place.jsonValue())!;
  }

  /** Leaves a picture of what the test was looking at. */
  private async fail(why: string): Promise<never> {
    await this.page.evaluate(drawAgain);
    await this.page.screenshot({ path: 'shots/failed.png' });
    throw new Error(`${why} Errors so far: ${this.errors.join('\n') || 'none'}`);
  }

  /**
   * Waits as a player does: while something loads, the game takes no touches, and what slides in isn't there yet.
   * A tutorial covers what it wants to be tapped.
   */
  async tap(name: string, { covered = false } = {}): Promise<void> {
    const end = Date.now() + WAIT;
    do {
      if (Date.now() > end) await this.fail(`"${name}" could not be touched.`);
      await this.find(name, covered);
      await this.misses('_nodeWait');
      await this.rest(name, covered);
      // The second half of a double click would do nothing to what has just come there.
      await this.page.waitForTimeout(Math.max(0, this.lastTap + UNHURRIED - Date.now()));
    } while (!(await this.page.evaluate(press, { name, covered })));
    this.lastTap = Date.now();
  }

  /** Waits until a node has come to rest; some never do. */
  private async rest(name: string, covered: boolean): Promise<void> {
    let place = await this.find(name, covered);
    for (let left = 30; left > 0; left--) {
      await this.page.waitForTimeout(50);
      const before = place;
      place = await this.find(name, covered);
      if (Math.hypot(place.x - before.x, place.y - before.y) < 1) return;
    }
  }

  async drag(name: string, dx: number, dy: number): Promise<void> {
    const { x, y } = await this.find(name);
    await this.page.mouse.move(x, y);
    await this.page.mouse.down();
    await this.page.mouse.move(x + dx, y + dy, { steps: 8 });
    await this.page.mouse.up();
  }

  /** A finger, as phones send it: on its way from the node by so many pixels it is seen several times. */
  async touch(name: string, dx = 0, dy = 0): Promise<void> {
    await this.misses('_nodeWait');
    await this.rest(name, false);
    const { x, y } = await this.find(name);
    const device = await this.page.context().newCDPSession(this.page);
    const send = (type: 'touchStart' | 'touchMove' | 'touchEnd', ...touchPoints: { x: number; y: number }[]) =>
      device.send('Input.dispatchTouchEvent', { type, touchPoints });
    await send('touchStart', { x, y });
    for (const share of [0.3, 0.6, 1]) await send('touchMove', { x: x + dx * share, y: y + dy * share });
    await send('touchEnd');
    await device.detach();
  }

  async type(name: string, text: string): Promise<void> {
    await this.tap(name);
    await this.page.keyboard.type(text);
    await this.page.keyboard.press('Enter');
  }

  /** Waits until a visible label holds the text, or a toast since the last tap has held it. */
  async sees(text: string): Promise<void> {
    await this.page
      .waitForFunction(hasText, text, { polling: 50 })
      .catch(async () => this.fail(`"${text}" did not show, but: ${(await this.texts()).join(' | ')}.`));
  }

  /** Waits until no node of that name shows any more. */
  async misses(name: string): Promise<void> {
    await this.page.waitForFunction(isAway, name, { polling: 50 }).catch(() => this.fail(`"${name}" did not go away.`));
  }

  /** All texts that show now. */
  texts(): Promise<string[]> {
    return this.page.evaluate(shownTexts);
  }

  async close(): Promise<void> {
    await this.page.close();
    await this.demo.stop();
    expect(this.errors).toEqual([]);
  }
}

interface Opening {
  page?: string;
  uid?: string;
  query?: string;
  /** Whether the test looks at what is drawn; drawing takes most of the time. */
  pixels?: boolean;
  /** In a small window that is touched. */
  phone?: boolean;
  /** Runs before the page opens, for what happens while it loads. */
  prepare?: (tab: Page) => Promise<unknown>;
}

export async function openGame(opening: Opening = {}): Promise<Game> {
  const { page = '/', uid = 'demo', query = '', pixels = false, phone = false, prepare } = opening;
  passTurn();
  browser ??= await launch();
  // The game of a failed test runs on and slows this one.
  for (const left of browser.contexts()) await left.close();
  const demo = await serve();
  const viewport = phone ? { width: 844, height: 390 } : { width: 1280, height: 720 };
  const tab = await browser.newPage({ viewport, hasTouch: phone });
  tab.setDefaultTimeout(WAIT);
  const game = new Game(tab, demo);
  await tab.addInitScript({ content: `(${moveClock})(${ahead});` });
  await tab.addInitScript({ content: `${toolsText(pixels)} (${drawIfWanted})(); (${keepToasts})();` });
  // The offers of the day would lie over what tests want to touch.
  const { userId } = demo.player(uid, 1);
  const today = new Date(Date.now() + 8 * 3_600_000);
  const date = [today.getUTCFullYear(), today.getUTCMonth(), today.getUTCDate()].join('.');
  // Days begin with the reset at five.
  const month = new Date(Date.now() + 3 * 3_600_000);
  const offers = {
    [`user_${userId}_pvpColstar`]: [month.getUTCFullYear(), month.getUTCMonth()].join('.'),
    [`user_${userId}_pvpEliteStart`]: date,
    [`user_${userId}_pvpElitePreview`]: date,
    [`user_${userId}_pvpEliteRank123`]: date,
    [`user_${userId}_pvpDuelTip`]: date,
    [`user_${userId}_pvpDuelTip1`]: date,
    [`user_${userId}_pvpDuelTipsEmbattle`]: date,
    [`user_${userId}_funPopUp`]: Date.now(),
    [`user_${userId}_openServerSign`]: Date.now(),
    [`${userId}firstPay`]: Date.now() + 86_400_000,
  };
  for (const [key, seen] of Object.entries(offers)) {
    await tab.addInitScript({ content: `localStorage.setItem('${key}', '${seen}');` });
  }
  await prepare?.(tab);
  await tab.goto(addressOf(demo, page, uid) + query, { waitUntil: 'commit' });
  return game;
}

// ---- What runs in the page

/** Puts there what the functions below need. */
export const toolsText = (draws: boolean): string =>
  `globalThis.gameTools = { shown: ${shown}, spotOf: ${spotOf}, placeOf: ${placeOf}, draws: ${draws}, toasts: new Set() };`;

declare const gameTools: {
  shown: typeof shown;
  spotOf: typeof spotOf;
  placeOf: typeof placeOf;
  draws: boolean;
  /** What toasts have said since the last tap. */
  toasts: Set<string>;
};

function drawIfWanted(): void {
  const context = WebGL2RenderingContext.prototype as unknown as Record<string, (...given: unknown[]) => void>;
  for (const name of ['clear', 'drawArrays', 'drawElements', 'drawArraysInstanced', 'drawElementsInstanced']) {
    const draw = context[name];
    context[name] = function (...given) {
      if (gameTools.draws) draw.apply(this, given);
    };
  }
}

/** On a busy machine a toast may be gone before the test looks. */
function keepToasts(): void {
  setInterval(() => {
    const text = gameTools.shown('TooltipText/_lab')?.look as { string?: string } | undefined;
    if (text?.string) gameTools.toasts.add(text.string);
  }, 100);
}

/** A scene that stands still is drawn only when the window changes. */
async function drawAgain(): Promise<void> {
  gameTools.draws = true;
  window.dispatchEvent(new Event('resize'));
  for (let frames = 2; frames > 0; frames--) await new Promise(requestAnimationFrame);
}

/** The topmost visible node of that name or path. */
function shown(name: string): Node | null {
  const path = name.split('/');
  const isNamed = (node: Node): boolean => {
    if (name.startsWith('"')) return (node.look as { string?: string } | null)?.string === name.slice(1, -1);
    let step: Node | null = node;
    for (let i = path.length - 1; i >= 0; i--) {
      while (i < path.length - 1 && step && step.name !== path[i]) step = step.parent;
      if (step?.name !== path[i]) return false;
      step = step.parent;
    }
    return true;
  };
  let found: Node | null = null;
  const visit = (node: Node): void => {
    if (node.fade?.opacity === 0) return;
    if (isNamed(node)) found = node;
    for (const child of node.children) if (child.activeInHierarchy) visit(child);
  };
  if (globalThis.game) visit(game.engine.scene);
  return found;
}

function placeOf(name: string): { x: number; y: number } | null {
  const node = gameTools.shown(name);
  if (!node?.transform || game.isCovered(node)) return null;
  return game.engine.scene.getChildByName('Canvas/_nodeWait')?.active ? null : gameTools.spotOf(name);
}

export function spotOf(name: string): { x: number; y: number } | null {
  const node = gameTools.shown(name);
  if (!node?.transform) return null;
  const { x, y, width, height } = node.transform.worldRect;
  const canvas = document.querySelector('canvas')!.getBoundingClientRect();
  const scale = canvas.height / 720;
  return { x: canvas.left + (x + width / 2) * scale, y: canvas.bottom - (y + height / 2) * scale };
}

/** Taps a node if it can still be touched: since the test saw it, the game has gone on. */
export function press({ name, covered }: { name: string; covered: boolean }): boolean {
  const place = covered ? gameTools.spotOf(name) : gameTools.placeOf(name);
  if (!place || gameTools.shown('_nodeWait')) return false;
  const canvas = document.querySelector('canvas')!;
  if (document.elementFromPoint(place.x, place.y) !== canvas) return false;
  gameTools.toasts.clear();
  // The mouse is pointer 1.
  const touch = { pointerId: 1, clientX: place.x, clientY: place.y, bubbles: true };
  for (const type of ['pointerdown', 'pointerup']) canvas.dispatchEvent(new PointerEvent(type, touch));
  return true;
}

export const isAway = (name: string): boolean => gameTools.shown(name) === null;

function loginEnd(failure: string): 'in' | 'failed' | null {
  if (!gameTools.shown('loginPrefab')) return 'in';
  return gameTools.shown(`"${failure}"`) && 'failed';
}

function shownTexts(): string[] {
  const texts: string[] = [];
  const visit = (node: Node): void => {
    if (node.fade?.opacity === 0) return;
    const text = (node.look as { string?: string } | null)?.string;
    if (text) texts.push(text);
    for (const child of node.children) if (child.activeInHierarchy) visit(child);
  };
  if (globalThis.game) visit(game.engine.scene);
  return texts;
}

export function hasText(wanted: string): boolean {
  const visit = (node: Node): boolean => {
    if (node.fade?.opacity === 0) return false;
    if ((node.look as { string?: string } | null)?.string?.includes(wanted)) return true;
    return node.children.some((child) => child.activeInHierarchy && visit(child));
  };
  if ([...gameTools.toasts].some((text) => text.includes(wanted))) return true;
  return Boolean(globalThis.game) && visit(game.engine.scene);
}
