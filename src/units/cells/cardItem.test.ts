import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { assets, engine, Prefab } from '@/engine';
import '@/core/ownAssets';
import { useTables } from '@/testing/tables';
import type { cardItem } from './cardItem';

const CARD = 'mainScene/prefabs/heroPrefab/cardItem';
let prefab: Prefab;
beforeAll(async () => {
  useTables({ hero: [2, 4, 5, 6].map((rarity) => ({ id: rarity, race: 1, rarity, star: 3 })) });
  prefab = await assets.load(Prefab, CARD);
});

function show(id: number, index: number | null): cardItem {
  const node = prefab.instantiate();
  const card = node.getComponent<cardItem>('cardItem')!;
  card.setData({ id }, index);
  engine.scene.addChild(node);
  engine.step(0);
  return card;
}

test.each([
  [2, 'run1', undefined],
  [4, 'run1', 'stand1'],
  [5, 'run2', 'stand2'],
  [6, 'run2', 'stand1'],
])('a card of rarity %i opens with %s', (rarity, opening, glow) => {
  const load = vi.spyOn(Invoke.Loader, 'loadSpineSkeleton').mockImplementation((_path, _skeleton, done) => done?.());
  const { _card, _glow, _frame } = show(rarity, 0).$ui;
  const glows = vi.spyOn(_glow.$Skeleton, 'setAnimation');
  expect([_card.$Skeleton.animation, _frame.active]).toEqual([opening, false]);
  _card.$Skeleton.onEvent!({} as never, { name: 'show' } as never);
  expect([_frame.active, glows.mock.calls[0]?.[1]]).toEqual([true, glow]);
  load.mockRestore();
});

test('only a card with a place in a list opens its details', () => {
  const emit = vi.spyOn(Invoke.Event, 'emit').mockReturnValue(undefined as never);
  show(4, null)._onTouchEnd();
  show(4, 3)._onTouchEnd();
  expect(emit.mock.calls.filter(([name]) => name === EventKeyEnum.OpenCardDetails)).toEqual([['OpenCardDetails', 3]]);
});
