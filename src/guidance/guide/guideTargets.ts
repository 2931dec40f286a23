import { inRange } from 'es-toolkit';
import { engine, type Node, view } from '@/engine';
import { touchedNodes } from '@/engine/input/hit';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { Diza } from '@/ui/screens/Diza';
import { type GuideRow, textOf } from './guideTables';

const REGISTRY = 'GuideNodeMgr';
const QUERY = '$listQuery';

/** A text says what is missing. */
type Found<T> = T | string;

const partsOf = (text: string, separator = ','): string[] => text.split(separator).map((part) => part.trim());

/** The frontmost open screen with that node name, the city's views included. */
export function findScreen(name: string): Node | null {
  const layers = engine.scene.getChildByName('Canvas')?.children ?? [];
  for (const layer of layers.toReversed()) {
    const screen = [layer, ...layer.children].findLast((node) => node.name === name && node.isValid);
    if (screen) return screen;
  }
  return null;
}

/**
 * Whether the player could tap the target: what comes by itself, such as a reward, may lie over its screen, and buttons
 * slide in from outside the window.
 */
export function isInSight(target: Node): boolean {
  if (!target.activeInHierarchy) return false;
  const { x, y, width, height } = target.transform!.worldRect;
  const middle = { x: x + width / 2, y: y + height / 2 };
  if (!inRange(middle.x, 0, view.width) || !inRange(middle.y, 0, view.height)) return false;
  for (const layer of ['_nodeModal', '_nodeTop']) {
    const screens = engine.scene.getChildByName(`Canvas/${layer}`)?.children ?? [];
    for (const screen of screens.toReversed()) {
      if (target.isInside(screen)) return true;
      if (screen.activeInHierarchy && !touchedNodes(screen, middle).next().done) return false;
    }
  }
  return true;
}

/**
 * The nodes that a step points at, as its `finger` names them, separated by "|":
 *
 *     _btnUse                                 a bound node of the screen, or a key of the registry
 *     _items,3,_imgColor                      in a list: the fourth row's bound node; "bagItem" is the row itself
 *     _items,$listQuery,_imgColor,id,2001     the same in the row whose record has that value; the list scrolls there
 */
export function findTargets({ ui, finger, fingerFather }: GuideRow): Found<Node[]> {
  const entries = partsOf(textOf(finger), '|');
  if (ui === REGISTRY) return all(entries, (key) => GuideNodeMgr.getGuideNode(key));
  const screen = findScreen(ui);
  if (!screen) return `the screen "${ui}"`;
  // The city's component has another name than its node.
  const component = screen.getComponent<Diza>(ui) ?? screen.getComponent(Diza);
  const root = component && rootOf(component, textOf(fingerFather));
  return root ? all(entries, (entry) => targetOf(root, entry)) : `the root "${fingerFather}"`;
}

function all(entries: readonly string[], find: (entry: string) => Node | null): Found<Node[]> {
  const nodes: Node[] = [];
  for (const entry of entries) {
    const node = find(entry);
    if (!node) return `"${entry}"`;
    nodes.push(node);
  }
  return nodes;
}

/** Where in the screen the search begins; targets may lie in widgets with bound nodes of their own. */
function rootOf(screen: Diza, path: string): Diza | null {
  if (!path) return screen;
  const descendant = /^prefab:(.+)/.exec(path)?.[1];
  if (descendant) return screen.node.getComponentInChildren<Diza>(descendant.trim());
  const parts = partsOf(path);
  if (parts.length === 3) return screen.$ui[parts[0]]?.getChildByName(parts[1])?.getComponent<Diza>(parts[2]) ?? null;
  if (parts.length % 2 === 1) return null;
  let root: Diza | null = screen;
  for (let i = 0; i < parts.length && root; i += 2) {
    const node: Node | undefined = root.$ui[parts[i]];
    const name = parts[i + 1];
    root = node?.getComponent<Diza>(name) ?? null;
    if (!root && parts.length === 2) root = node?.getChildByName(name)?.getComponent<Diza>(name) ?? null;
  }
  return root;
}

function targetOf(root: Diza, entry: string): Node | null {
  const [name, place, item, path, value] = partsOf(entry);
  const node = root.$ui[name] ?? null;
  if (place === undefined || !node) return node;
  const list = node.$ScrollViewE;
  if (!list || !item) return null;
  let index = Number(place);
  if (place === QUERY) {
    index = list.getScrollviewDatas().findIndex((record) => valueAt(record, path ?? '') === value);
    if (index < 0) return null;
    list.scrollToIndex(index);
  }
  // Cells that have left the view stay in the map, out of sight.
  if (list.getCellMap().get(index)?.fade?.opacity === 0) return null;
  const row = list.getNodeItemByIndex(index);
  return item.startsWith('_') ? (row?.getComponent(Diza)?.$ui[item] ?? null) : row;
}

/** As text, so that a number equals its digits; undefined where the path ends too early. */
function valueAt(record: unknown, path: string): string | undefined {
  let value = record;
  for (const key of path.split('.')) {
    if (typeof value !== 'object' || value === null) return undefined;
    value = (value as Record<string, unknown>)[key];
  }
  return value === undefined || value === null ? undefined : String(value);
}
