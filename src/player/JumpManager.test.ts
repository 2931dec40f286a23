import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import '@/features';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { component, engine, type Node, providePrefabs } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { JumpManager } from './JumpManager';

const done: unknown[] = [];

@component('jumpTestPrefab')
class jumpTestPrefab extends Diza {
  start(): void {
    done.push('start');
  }
  choose(...numbers: number[]): void {
    done.push(numbers);
  }
  _onBtnGoTouchEnd(_node: Node, { simulate_click }: { simulate_click?: boolean }): void {
    done.push(`tap ${simulate_click}`);
  }
}

const PATHS = [1, 2, 3, 4, 5].map((n) => `test/jump${n}`);
const screen = { components: [{ type: 'jumpTestPrefab' }], children: [{ name: '_btnGo' }] };
providePrefabs(Object.fromEntries(PATHS.map((path) => [`/assets/${path}.tsx`, async () => ({ default: screen })])));

const shown = (): string[] => JumpManager.getCurUIList().map((node) => node.name);
const jump = async (id: number, checkUnlock?: boolean): Promise<void> => {
  JumpManager.jump(id, checkUnlock);
  await new Promise((next) => setTimeout(next));
  engine.step(0);
};

const toasts = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();

beforeEach(async () => {
  const acting = { componentName: jumpTestPrefab.name, prefabPath: PATHS[0] };
  useTables({
    public: [{ name: 'refreshTimeDelay', value: [5] }],
    system_open: [{ id: 9, condition: 'level=5', text: 'tip_9' }],
    space_station_config: [{ name: 'hook_reward_time', value: [600] }],
    jump: [
      ...PATHS.map((prefabPath, i) => ({ id: i + 1, prefabPath })),
      { id: 50, prefabPath: PATHS[1], parentType: 'TopFullScreen' },
      { id: 51, prefabPath: PATHS[2], parentType: 'TopFullScreen' },
      { id: 13, prefabPath: PATHS[0] },
      { id: 43, prefabPath: PATHS[0] },
      { id: 144, prefabPath: PATHS[0], funParams: '[6]' },
      { id: 145, prefabPath: PATHS[0] },
      { id: 20, prefabPath: PATHS[0], unlock_id: 9 },
      { id: 30, ...acting, funName: 'choose', funParams: '[3,4]' },
      { id: 31, ...acting, funName: 'choose', clickNodeName: '_btnGo' },
      { id: 32, ...acting, funName: 'choose', funParams: '[3' },
      { id: 40, prefabPath: 'cmdOpen://rechargePrefab,x' },
      { id: 41, prefabPath: 'mainScene/prefabs/not/made' },
      { id: 42, prefabPath: 'cmdOpen:// base_to_main' },
    ],
  });
  await stage(...PATHS);
  JumpManager.jumpUIList = [];
});
afterEach(() => {
  done.length = 0;
  toasts.mockClear();
});

test('a chain of jumps closes the screens that it has left behind', async () => {
  for (const id of [1, 2, 3, 4]) await jump(id);
  expect(shown()).toEqual(['jump1', 'jump2', 'jump3', 'jump4']);
  await jump(5);
  expect(shown()).toEqual(['jump4', 'jump5']);
});

test('opens a screen anew that is open already', async () => {
  await jump(1);
  const [first] = JumpManager.getCurUIList();
  await jump(1);
  run(1.1);
  expect([first.isValid, shown()]).toEqual([false, ['jump1']]);
});

test.each([
  ['jump', () => jump(50)],
  ['button', () => open(PATHS[1], 'TopFullScreen')],
])('a page that a %s opens anew takes its dialogs along, and no other page', async (_, again) => {
  for (const id of [50, 1, 51]) await jump(id);
  await again();
  run(1.1);
  expect(shown()).toEqual(['jump3', 'jump2']);
});

test('a page that makes way takes its dialogs along, and nothing that has come meanwhile', async () => {
  for (const id of [50, 1]) await jump(id);
  JumpManager.closeExistJump(PATHS[1]);
  await open(PATHS[3]);
  run(1.1);
  expect(shown()).toEqual(['jump4']);
});

test.each([
  [30, ['start', [3, 4]]],
  [31, ['start', 'tap true']],
  [32, ['start']],
])('jump %i acts once the screen has started', async (id, steps) => {
  const log = vi.spyOn(logger, 'error').mockReturnValue();
  await jump(id);
  expect(done).toEqual(steps);
  log.mockRestore();
});

test.each([
  [20, 'tip_9'],
  [43, '5_notGuild'],
  [13, 'space_station_tips1'],
  [144, '5_jumpFailLimitTimeActivity'],
  [145, undefined],
  [40, undefined],
  [41, 'code_404'],
  [999, undefined],
])('jump %i opens nothing and says %s', async (id, text) => {
  await jump(id);
  expect([shown(), toasts.mock.calls[0]?.[0]]).toEqual([[], text]);
});

test('a caller may open what is still locked', async () => {
  await jump(20, false);
  expect(shown()).toEqual(['jump1']);
});

test('commands of the main city are handed to it', async () => {
  const heard = vi.fn();
  Invoke.Event.on('switch_main', heard);
  await jump(42);
  expect(heard).toHaveBeenCalledWith('base_to_main');
  Invoke.Event.off('switch_main', heard);
});
