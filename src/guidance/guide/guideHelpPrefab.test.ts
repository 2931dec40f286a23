import { expect, test } from 'vitest';
import { instantiate, tap } from '@/engine';
import { open, run, stage } from '@/testing/stage';
import { guideHelpPrefab } from './guideHelpPrefab';

const HELP = 'mainScene/prefabs/guideHelpPrefab';

test.each([1, 0])('help %i appears after its delay, its pages are turned to the ends, and it closes', async (id) => {
  await stage(HELP);
  const screen = await open(HELP, 'Canvas', (node) => {
    const help = node.getComponent(guideHelpPrefab)!;
    help.$ui._pageView.$PageView.addPage(instantiate({ name: 'second' }));
    help.setData(id, 1500);
  });
  const { _bg, _pageView, _btnLeft, _btnRight, _btnClose } = screen.getComponent(guideHelpPrefab)!.$ui;
  run(1);
  expect(_bg.active).toBe(false);
  run(0.5);
  expect([_bg.active, _btnLeft.active]).toEqual([true, false]);
  tap(_btnRight);
  expect([_pageView.$PageView.pageIndex, _btnRight.active]).toEqual([1, false]);
  tap(_btnLeft);
  expect(_pageView.$PageView.pageIndex).toBe(0);
  tap(_btnClose);
  expect(screen.isValid).toBe(false);
});
