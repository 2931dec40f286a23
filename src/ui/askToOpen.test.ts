import { afterEach, expect, it } from 'vitest';
import '@/app/AppMain';
import { engine, type Node, TouchType, tap } from '@/engine';
import { open, stage } from '@/testing/stage';
import { askToOpen } from './askToOpen';

const SCREENS = ['public/prefabs/Help', 'mainScene/prefabs/rankSinglePrefab/rankSinglePrefab'] as const;

afterEach(() => engine.scene.destroyAllChildren());

it.each<[string, boolean, (screen: Node) => unknown]>([
  ['still there', true, () => {}],
  ['on another page', false, () => open(SCREENS[1], 'TopFullScreen')],
  ['gone', false, (screen) => screen.destroy()],
])('tells whether what was tapped for is wanted by a player who is %s', async (_, expected, goOn) => {
  await stage(...SCREENS);
  const screen = await open(SCREENS[0]);
  const button = screen.findDescendant('_btnClose')!;
  let isWanted = (): boolean => !expected;
  button.targetOff(screen.$Help);
  button.on(TouchType.End, () =>
    askToOpen((wanted) => {
      isWanted = wanted;
    }),
  );
  tap(button);
  await goOn(screen);
  expect(isWanted()).toBe(expected);
});
