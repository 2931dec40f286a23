import { beforeAll, expect, test } from 'vitest';
import { assets, type Component, type Node, Prefab, TouchType } from '@/engine';
import { Diza } from '@/ui/screens/Diza';
import { enterGame, screens } from './play';

type Screen = typeof Component;

/** Buttons that a prefab may have, though none of ours does. */
const OPTIONAL = ['AlertBase: close', 'baseActivity: btn_shanggongneng_zhiminxing'];

/** As the methods that hear a node's touches write it. */
const withoutMark = (name: string): string => name.charAt(1).toLowerCase() + name.slice(2);

/** The classes of a screen, without the base of all. */
function classesOf(screen: Diza): Screen[] {
  const classes: Screen[] = [];
  for (let type = screen.constructor as Screen; type !== (Diza as Screen); type = Object.getPrototypeOf(type))
    classes.push(type);
  return classes;
}

/** What the code of a class asks of its prefab: nodes that it uses as if they were there, and those it hears. */
function namesIn(type: Screen): string[] {
  const code = String(type);
  const used = [...code.matchAll(/\bthis\.\$ui\.(_\w+)\b(?!\?)/g)].map(([, name]) => name);
  const listed = [...code.matchAll(/\{([^{}]*)\} = this\.\$ui;/g)].flatMap(([, list]) => list.match(/\b_\w+/g) ?? []);
  const heard = Object.getOwnPropertyNames(type.prototype)
    .map((method) => /^_on(.+)Touch(?:Start|Move|End|Cancel|Long)$/.exec(method)?.[1])
    .filter((part) => part !== undefined)
    .map((part) => `_${part}`);
  return [...used, ...listed, ...heard].map(withoutMark);
}

beforeAll(() => enterGame());

test('every node that the code of a screen names is in one of its prefabs', async () => {
  const missing = new Map<Screen, Set<string>>();
  const look = (node: Node): void => {
    for (const screen of node.components) {
      if (!(screen instanceof Diza)) continue;
      for (const type of classesOf(screen)) {
        if (!missing.has(type)) missing.set(type, new Set(namesIn(type)));
        for (const name in screen.$ui) missing.get(type)!.delete(withoutMark(name));
      }
    }
    node.children.forEach(look);
  };
  for (const path of screens()) look((await assets.load(Prefab, path)).instantiate());
  const named = [...missing].flatMap(([type, names]) => [...names].map((name) => `${type.name}: ${name}`));
  expect(named.filter((name) => !OPTIONAL.includes(name))).toEqual([]);
});

test('every screen hears the buttons that lead out of it', async () => {
  const deaf: string[] = [];
  for (const path of screens()) {
    const buttons: Node[] = [];
    const look = (node: Node): void => {
      for (const screen of node.components) if (screen instanceof Diza) screen.bindHammer();
      if (/^_btn(Close|Back|Home)$/.test(node.name)) buttons.push(node);
      node.children.forEach(look);
    };
    look((await assets.load(Prefab, path)).instantiate());
    for (const { name } of buttons.filter((button) => !button.hasListener(TouchType.End)))
      deaf.push(`${path}: ${name}`);
  }
  expect(deaf).toEqual([]);
});
