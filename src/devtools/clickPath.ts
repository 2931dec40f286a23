import { Canvas, type Listener, Node, type NodeTouchEvent, routeOf, ScrollView, TouchType } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/input/event' {
  interface NodeTouchEvent {
    /** The nodes that have told of this touch. */
    ___isHook?: Node[];
  }
}

const END = `################## click node end ${'>'.repeat(41)}`;
const MOST_STEPS = 40;

/** Tells those who write tutorials, at each tap, by which name a step of the guide finds what was touched. */
export function logClicks(): void {
  const { on, off } = Node.prototype;
  const telling = new WeakMap<Listener, Listener>();
  const tellingOf = (callback: Listener): Listener => {
    const known = telling.get(callback);
    if (known) return known;
    const listener = function (this: unknown, event: NodeTouchEvent, ...more: unknown[]): void {
      if (event?.currentTarget) tellOnce(event, event.currentTarget);
      callback.call(this, event, ...more);
    };
    telling.set(callback, listener);
    return listener;
  };
  Node.prototype.on = function (name, callback, target) {
    on.call(this, name, name === TouchType.End ? tellingOf(callback) : callback, target);
  };
  Node.prototype.off = function (name, callback, target) {
    off.call(this, name, (callback && telling.get(callback)) ?? callback, target);
  };
}

function tellOnce(event: NodeTouchEvent, node: Node): void {
  event.___isHook ??= [];
  if (event.___isHook.includes(node)) return;
  event.___isHook.push(node);
  if (!node.getComponent(ScrollView)) tell(node);
}

function tell(node: Node): void {
  const route = routeOf(node);
  const canvas = route.findIndex((one) => one.getComponent(Canvas));
  const chain = route.slice(0, canvas < 0 ? undefined : canvas + 1).reverse();
  const names = chain.map(({ name }) => name);
  console.warn(`################## click node name:${node.name}, nodePath:${names.join('/')}`);
  if (names.includes('')) console.warn('################## 有节点名称为空字符串，程序修改');
  else if (!tellTarget(chain, names)) {
    console.error('err1');
    console.error(END);
    return;
  }
  console.warn(END);
}

/** False if no name leads there. */
function tellTarget(chain: readonly Node[], names: readonly string[]): boolean {
  const [, layer = '', name = ''] = names;
  console.warn(`findUIName=${name}`);
  const screen = chain[0].getChildByName(layer)?.getChildByName(name);
  if (!screen) {
    console.warn('err');
    return true;
  }
  const found = targetOf(chain, screen, names.slice(3));
  if (!found) return false;
  console.warn(`点击节点，处于界面:${name}`);
  console.warn(found);
  return true;
}

/** The first of the four ways to name a node that leads to it. */
function targetOf(chain: readonly Node[], screen: Node, names: readonly string[]): string | null {
  const node = chain.at(-1)!;
  const bound = screen.getComponent<Diza>(screen.name)?.$ui ?? {};
  if (bound[node.name] === node) return `点击节点1:${node.name}`;
  const cell = cellOf(chain, bound);
  if (cell) return `点击节点2:${cell}`;
  const path = names.join('/');
  if (screen.getChildByName(path) === node) return `点击节点3:/${path}`;
  const indexed = indexedPath(node, screen);
  return indexed && `点击节点4:${indexed}`;
}

/** Of a node that a row of the screen's list binds: the list, the row's place and the node. */
function cellOf(chain: readonly Node[], bound: Record<string, Node>): string | null {
  const node = chain.at(-1)!;
  for (const [i, list] of chain.entries()) {
    if (!list.getComponent('ScrollViewE') || bound[list.name] !== list) continue;
    const cell = chain.slice(i).find(({ isScrollViewECell }) => isScrollViewECell);
    if (cell?.children[0]?.getComponent(Diza)?.$ui[node.name] === node)
      return `${list.name},${cell._cell_index_},${node.name}`;
  }
  return null;
}

/** Ancestors that share their name with earlier siblings carry the number of these. */
function indexedPath(node: Node, screen: Node): string | null {
  let path = `/${node.name}`;
  for (let at = node.parent, steps = 0; at && steps < MOST_STEPS; at = at.parent, steps++) {
    if (at === screen) return path;
    const { name, siblingIndex } = at;
    const twins = at.parent?.children.slice(0, siblingIndex).filter((other) => other.name === name).length;
    path = `/${name}${twins ? `(${twins})` : ''}${path}`;
    if (at.getComponent(Canvas)) return null;
  }
  return null;
}
