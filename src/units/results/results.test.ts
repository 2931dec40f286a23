import { beforeAll, beforeEach, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { open, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';
import type { HeroRecord } from '../data/HeroRecord';
import type { card_level_up } from './card_level_up';
import type { card_tips } from './card_tips';

const FOLDER = 'mainScene/prefabs/CardDetails/cardProperty/';
beforeAll(() => stage(`${FOLDER}card_level_up`, `${FOLDER}card_tips`));
beforeEach(() => void vi.restoreAllMocks());

const part = (node: Node, name: string): Node => node.getComponent(Diza)!.$ui[name];

test('a new level shows what has grown, in the keys of units or of tables', async () => {
  const func = vi.fn();
  const rise = { level: 8, add: 2, property_old: { hpMax: 5, dam: 100 }, property_new: { hpMax: 5, dam: 150 }, func };
  const popup = await open(`${FOLDER}card_level_up`, 'Canvas', (node) =>
    node.getComponent<card_level_up>('card_level_up')!.setData(rise, ['hp_max', 'dam']),
  );
  const lines = part(popup, '_attrs').children.filter(({ active }) => active);
  expect(lines.map((line) => part(line, '_carrier_proValueUp').$Label.string)).toEqual(['1.5%']);
  expect(part(popup, '_labLevelNew').$Label.string).toBe('Lv.10');
  tap(part(popup, '_mask'));
  expect([func.mock.calls.length, popup.isValid]).toEqual([1, false]);
});

test('a tip leads to the stars of the unit that it is about', async () => {
  const emit = vi.spyOn(Invoke.Event, 'emit');
  const popup = await open(`${FOLDER}card_tips`);
  const tip = popup.getComponent<card_tips>('card_tips')!;
  tip.setData({ type: 1, num: 5 });
  tap(part(popup, '_btnJump'));
  expect(popup.isValid).toBe(true);
  tip.setData({ type: 1, num: 5, info: { heroInfo: {} as HeroRecord } });
  tap(part(popup, '_btnJump'));
  expect(popup.isValid).toBe(false);
  expect(emit).toHaveBeenCalledWith(EventKeyEnum.HERO_GOTO_UPSTAR);
});
