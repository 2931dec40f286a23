import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { announceMissed } from '@/net/missed';
import { ReminderBadge } from '@/player/ReminderBadge';
import { ScrollViewE } from '@/ui/list/ScrollViewE';
import { close, comeIn, enterCity, fillPurse, open, run, type Spot, touch, tryAll } from './play';

const PURSE = 5_000_000;
/** The first ones of a list tell for all. */
const FURTHER_ROW = /ScrollViewECell_([3-9]|\d\d)/;

/**
 * Scrolls all lists of a screen and touches everything there; each time it is drawn anew, as after a lost line. Names what
 * then is as it was before the player did so.
 */
export async function forgottenOn(path: string): Promise<Record<string, string>> {
  const forgotten: Record<string, string> = {};
  fillPurse(PURSE);
  const jumped = await jumpedLists(await open(path));
  await close();
  if (jumped.length > 0) forgotten.lists = jumped.join();
  const attempt = async (screen: Node | null, spot: Spot): Promise<void> => {
    const back = await takenBack(screen, spot);
    if (back) forgotten[spot.name] = back;
  };
  await tryAll(path, attempt, (spots) => spots.filter(({ name }) => !FURTHER_ROW.test(name)));
  if (!Invoke.Net.isLogin()) await comeIn();
  return forgotten;
}

async function jumpedLists(screen: Node | null): Promise<string[]> {
  const lists = screen?.getComponentsInChildren(ScrollViewE).filter(({ node }) => node.activeInHierarchy) ?? [];
  for (const { scrollView } of lists) {
    const { x, y } = scrollView.maxScrollOffset;
    scrollView.scrollToOffset({ x: x / 2, y: y / 2 });
  }
  await run(0.5, 2);
  const places = lists.map(placeOf);
  await drawAnew();
  return lists.filter((list, i) => list.isValid && placeOf(list) !== places[i]).map(({ node }) => node.name);
}

const placeOf = ({ scrollView: { scrollOffset } }: ScrollViewE): string =>
  `${Math.round(scrollOffset.x)} ${Math.round(scrollOffset.y)}`;

async function takenBack(screen: Node | null, spot: Spot): Promise<string | undefined> {
  const before = looksOf(screen);
  await touch(screen, spot);
  await enterCity();
  await close(screen);
  const chosen = looksOf(screen);
  const places = [...new Set([...before.keys(), ...chosen.keys()])];
  const changed = places.filter((place) => chosen.get(place) !== before.get(place));
  if (!screen?.isValid || changed.length === 0) return undefined;
  // Effects come and go by themselves, and what was won is shown after them.
  await run(6, 5);
  await close(screen);
  const settled = looksOf(screen);
  const lasting = changed.filter((place) => settled.get(place) === chosen.get(place));
  await drawAnew();
  const after = looksOf(screen);
  return screen.isValid ? lasting.find((place) => after.get(place) === before.get(place)) : undefined;
}

/** So soon after it that little else can happen. */
async function drawAnew(): Promise<void> {
  announceMissed();
  await run(0.3, 4);
}

interface Look {
  string?: string;
  color?: { r: number; g: number; b: number };
  spriteFrame?: { path: string } | null;
}

/** Words, colours and pictures by their place, but for the red dots, which follow in their own time. */
function looksOf(node: Node | null, place = '', looks = new Map<string, string>()): Map<string, string> {
  if (!isShown(node)) return looks;
  const { string = '', color, spriteFrame } = (node.look ?? {}) as Look;
  looks.set(place, [string, color?.r, color?.g, color?.b, spriteFrame?.path].join());
  // Siblings may come and go, and lists use their cells again in any order.
  const children = node.children.filter(isShown);
  const names = children.map(({ name }) => name);
  for (const [i, child] of children.entries()) {
    looksOf(child, `${place}/${child.name}${names.indexOf(child.name) < i ? i : ''}`, looks);
  }
  return looks;
}

const isShown = (node: Node | null): node is Node =>
  Boolean(node?.isValid && node.active && node.fade?.opacity !== 0 && !node.getComponent(ReminderBadge));
