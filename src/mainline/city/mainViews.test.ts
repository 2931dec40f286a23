import { beforeEach, expect, test, vi } from 'vitest';
import '@/features';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { engine, type Node } from '@/engine';
import { open, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { TooltipText } from '@/ui/TooltipText';

const CITY = 'mainScene/prefabs/basePrefab';
const SCREEN = 'public/prefabs/setLanguage';
const switchTo = (view: string) => Invoke.Event.emit(EventKeyEnum.switch_main, view);
const toasts = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
let base: Node;

beforeEach(async () => {
  useTables({ system_open: [], item: [] });
  base = (await stage(CITY, SCREEN)).getChildByName('_baseRoot')!;
  base.active = true;
  engine.step(0);
  await vi.waitUntil(() => base.getChildByName('basePrefab'));
});

test('going home closes what lies over the city, which rests while it is covered', async () => {
  const screen = await open(SCREEN, 'TopFullScreen');
  expect(base.active).toBe(false);
  switchTo('home');
  expect([screen.isValid, base.active, base.getChildByName('basePrefab')!.active]).toEqual([false, true, true]);
});

test('stays where it is as long as there is no adventure', async () => {
  const screen = await open(SCREEN);
  switchTo('base_to_main');
  expect([screen.isValid, toasts.mock.calls.length]).toEqual([true, 1]);
});
