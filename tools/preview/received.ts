import { answer } from '@demo/args';
import { bodiesOf, valuesIn } from '@demo/bodies';
import { Deed, tell } from '@demo/deeds';
import { activityArgs } from '@demo/features/activities/activities';
import { DIAMOND, GOLD, type ItemAmount, Player } from '@demo/player';
import { routes, settle } from '@demo/world';
import { isEqual, maxBy, sumBy } from 'es-toolkit';
import { vi } from 'vitest';
import { itemIconPrefab } from '@/bag/itemIconPrefab';
import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import { assets, Label, type Node, Prefab, Sprite } from '@/engine';
import { ActivityHelper } from '@/timed/ActivityHelper';
import { ActivityPanel } from '@/timed/ActivityPanel';
import { Lines } from '@/ui/list/Lines';
import { close, comeIn, demo, enterCity, opened, run, type Spot, spotsOf, touch, tryAll } from './play';

const TICK = 'kit/iconCheck';
const CLAIMED = '已领取';
const PLENTY = 1_000_000;
/** How often the same request may succeed, and how many lines of a list are looked at. */
const [TRIES, LINES] = [12, 50];
/** What only asks to know something may show other rewards, but brings none. */
const ASKS = /\.get[A-Z]/;
/** Rows that let the player choose: a mark stands there on the choice, or on all that could be chosen. */
const CHOICES = ['christmasWishItemPrefab', 'halfMonthItem1'];
/** A mark stands there on the bonuses that are active. */
const BONUSES = ['varkonAwakeEqpActInfoItem'];

/** Made with the game, not before: activities are in the third day of whoever is new. */
const player = (): Player => demo.player('demo');
let gained: ItemAmount[] = [];
let spent: ItemAmount[] = [];

const { gain, spend } = Player.prototype;
vi.spyOn(Player.prototype, 'gain').mockImplementation(function (this: Player, items) {
  gained.push(...items);
  return gain.call(this, items);
});
vi.spyOn(Player.prototype, 'spend').mockImplementation(function (this: Player, items) {
  spent.push(...items);
  spend.call(this, items);
});
// What was claimed moves down, out of sight.
vi.spyOn(Lines.prototype, 'between').mockImplementation(function (this: Lines) {
  return [0, Math.min(LINES, this.count)];
});

/** Tells what came by something that is done, and what it took. */
export async function movedBy(act: () => Promise<unknown>): Promise<{ gained: ItemAmount[]; spent: ItemAmount[] }> {
  [gained, spent] = [[], []];
  await act();
  return { gained, spent };
}

/** Lets the player have reached and paid for all that can be claimed. */
export async function reachAll(): Promise<void> {
  const { bagData, userData } = player().data;
  player().gain([...Object.keys(bagData.propMap).map(Number), GOLD, DIAMOND].map((id) => ({ id, num: PLENTY })));
  player().changeUser({ heroStarMap: Object.fromEntries(Object.keys(userData.heroStarMap).map((id) => [id, 12])) });
  for (const deed of Object.values(Deed)) if (typeof deed === 'number') tell(player(), deed, 100);
  const { id: payId } = maxBy([...Invoke.Config.getRowInfos('pay')], ({ price }) => price)!;
  for (let times = 0; times < 3; times++) ask('game.payHandler.pay', { payId, ext: {} });
  await run(1, 5);
}

function ask(route: string, body: Record<string, unknown>): boolean {
  try {
    answer(routes.get(route)!, player(), body);
  } catch {
    return false;
  }
  settle(player());
  return true;
}

// ---- Marks

/** The item that an icon shows. */
export function itemOn(node: Node): ItemAmount | undefined {
  const { id, num } = node.getComponent(itemIconPrefab)?.data ?? {};
  return id ? { id: Number(id), num: Number(num ?? 1) } : undefined;
}

/** Says that these items have come; none stand there for a chest. */
type Mark = readonly ItemAmount[];

const isMark = (node: Node): boolean =>
  node.getComponent(Sprite)?.spriteFrame?.path === TICK || node.getComponent(Label)?.string === CLAIMED;

interface Marked {
  marks: readonly Mark[];
  items: readonly ItemAmount[];
  /** There is a mark that hasn't met its items yet. */
  isOpen: boolean;
}
const NOTHING: Marked = { marks: [], items: [], isOpen: false };

/**
 * A mark speaks of the nearest items, unless these have marks of their own. Outside of rows those over several items say
 * what the player has, such as a pass.
 */
function markedIn(node: Node, isInRow = false): Marked {
  if (!node.active || node.opacity === 0 || [...CHOICES, ...BONUSES].includes(node.name)) return NOTHING;
  const item = itemOn(node);
  if (item) return { ...NOTHING, items: [item] };
  const isRow = Boolean(node.isScrollViewECell);
  const inner = node.children.map((child) => markedIn(child, isInRow || isRow));
  const marks = inner.flatMap((part) => part.marks);
  const items = inner.flatMap((part) => part.items);
  const isOpen = isMark(node) || inner.some((part) => part.isOpen);
  if (!isOpen || !(isRow || items.length > 0)) return { marks, items, isOpen };
  const isOwn = marks.length === 0 && (isInRow || isRow || items.length === 1);
  return { marks: isOwn ? [items] : marks, items, isOpen: false };
}

const marksOn = (screen: Node): readonly Mark[] => (screen.isValid ? markedIn(screen).marks : []);

function newOnes(before: readonly Mark[], after: readonly Mark[]): Mark[] {
  const known = [...before];
  return after.filter((mark) => {
    const at = known.findIndex((one) => isEqual(one, mark));
    if (at >= 0) known.splice(at, 1);
    return at < 0;
  });
}

const hasCome = (mark: Mark): boolean =>
  gained.length > 0 && mark.every(({ id, num }) => sumBy(gained, (item) => (item.id === id ? item.num : 0)) >= num);

// ---- Trying

export interface Received {
  /** The component that shows them. */
  look?: string;
  /** How many rewards have been marked. */
  marks: number;
  /** Those whose goods haven't come, by what was done. */
  hollow: Record<string, string>;
}

class Trial implements Received {
  marks = 0;
  look?: string;
  readonly hollow: Record<string, string> = {};

  /** Does something that says whether the server was asked for more than news. */
  async watch(screen: Node, what: string, act: () => Promise<boolean>): Promise<void> {
    const before = marksOn(screen);
    const mails = new Set(player().data.mails);
    gained = [];
    if (!(await act())) return;
    for (const mail of player().data.mails) if (!mails.has(mail)) gained.push(...(mail.reward ?? []));
    const marks = newOnes(before, marksOn(screen));
    this.marks += marks.length;
    const missing = marks.filter((mark) => !hasCome(mark));
    if (missing.length === 0) return;
    this.hollow[what] = `${JSON.stringify(missing)} is marked, ${JSON.stringify(gained)} came.`;
  }

  press(screen: Node, spot: Spot): Promise<void> {
    return this.watch(screen, spot.name, async () => {
      const asked = await touch(screen, spot);
      await enterCity();
      return asked.some((route) => !ASKS.test(route));
    });
  }
}

/** Asks an activity for all that it takes, then presses everything on its panel, if a container has one. */
export async function receivedIn(activityId: number): Promise<Received | null> {
  const trial = new Trial();
  const panel = await panelOf(activityId);
  if (!panel) return null;
  trial.look = panel.getComponentsInChildren(ActivityPanel)[0]?.constructor.name;
  const { userData } = player().data;
  const values = valuesIn([userData.activityData, userData.heroStarMap]);
  for (const { type, args } of activityArgs().filter((one) => one.activityId === activityId)) {
    let left = TRIES;
    for (const body of bodiesOf(args, values)) {
      if (left === 0) break;
      await trial.watch(panel, JSON.stringify(body), async () => {
        if (!ask('game.activityHandler.handle', { type, args: { activityId, ...body } })) return false;
        left--;
        await run(0.1, 2);
        return true;
      });
    }
  }
  for (const spot of spotsOf(panel)) {
    if (!panel.isValid) break;
    await trial.press(panel, spot);
    for (const node of opened()) if (!node.findDescendant(panel.name)) node.destroy();
  }
  await close();
  return trial;
}

async function panelOf(activityId: number): Promise<Node | undefined> {
  const { type } = ActivityHelper.getActivityInfoById(activityId)!;
  ActivityHelper.openUIByActivityId(activityId);
  await run(1, 6);
  return opened().flatMap((node) => node.findDescendant(`activity_${type}_${activityId}`) ?? [])[0];
}

/** Whether a screen has marks at all. */
export async function hasMarks(path: string): Promise<boolean> {
  const words = JSON.stringify((await assets.load(Prefab, path)).data).match(/[\w/]+/g) ?? [];
  return words.some((word) => word === TICK || i18nMgr._getLabel(word) === CLAIMED);
}

export async function receivedOn(path: string): Promise<Received> {
  const trial = new Trial();
  await tryAll(path, async (screen, spot) => screen && trial.press(screen, spot));
  if (!Invoke.Net.isLogin()) await comeIn();
  return trial;
}
