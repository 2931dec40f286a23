import { beforeEach, expect, test, vi } from 'vitest';
import { plotTipsType } from '@/battle/plotTipsType';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';
import { plotTipsPrefab } from './plotTipsPrefab';
import type { PlotTips, TalkLine } from './storyTalk';

const PATH = 'public/prefabs/plotTipsPrefab';
const line = (order_id: number, more: Partial<TalkLine>) => ({ id: 7, order_id, pos: 0, desc: '', ...more });

beforeEach(async () => {
  await stage(PATH);
  Invoke.userData.getUserInfo().nickname = 'Ann<b>';
  useTables({
    principal_talk: [
      line(1, { desc: 'Hi <color=#ff0000>you</color>' }),
      line(2, { desc: 'No portrait', shack: 1 }),
      line(4, { desc: 'Never told' }),
    ],
  });
});

async function talk(more: Partial<PlotTips> = {}): Promise<{ node: Node; screen: plotTipsPrefab; text(): string }> {
  const node = await open(PATH, 'Canvas', (opened) =>
    opened.getComponent(plotTipsPrefab)!.setData({ event_id: 7, plotType: plotTipsType.MAIN, ...more }),
  );
  const screen = node.getComponent(plotTipsPrefab)!;
  return { node, screen, text: () => screen.$ui._txt_plot_text.$KVRichText.string };
}

test('a tap first completes the line that is being typed, then goes on; a missing number ends the talk', async () => {
  const endEvent = vi.fn();
  const { node, screen, text } = await talk({ endEvent });
  expect(text().length).toBeLessThan(8);
  const next = () => tap(screen.$ui._btnClose);
  next();
  expect(text()).toBe('Hi <color=#ff0000>you</color>');
  next();
  run(1);
  expect(text()).toBe('No portrait');
  next();
  expect(endEvent).not.toHaveBeenCalled();
  run(1);
  expect(endEvent).toHaveBeenCalledOnce();
  expect(node.isValid).toBe(false);
});

test('who has no name yet is spoken to as a new commander', async () => {
  Invoke.userData.getUserInfo().nickname = '';
  Invoke.i18n.addOwnTexts({ talk: ['醒醒，{0}', ''], init_player_name: ['新指挥官', ''] });
  useTables({ principal_talk: [line(1, { desc: 'talk' })] });
  const { screen, text } = await talk();
  tap(screen.$ui._btnClose);
  expect(text()).toBe('醒醒，新指挥官');
});

test('nobody speaks on when the player leaves amid a line', async () => {
  const { node } = await talk();
  const stop = vi.spyOn(Invoke.AudioMgr, 'stopStorySound');
  node.destroy();
  expect(stop).toHaveBeenCalled();
});

test('who skips twice ends the talk once, and a line-up finds the dark screen beneath it', async () => {
  const endEvent = vi.fn();
  const { node, screen } = await talk({ endEvent, isEmbattle: true });
  tap(screen.$ui._img_jump_btn);
  tap(screen.$ui._img_jump_btn);
  run(2);
  expect(endEvent).toHaveBeenCalledOnce();
  expect([node.isValid, screen.$ui._blackLayer.opacity]).toEqual([true, 255]);
});
