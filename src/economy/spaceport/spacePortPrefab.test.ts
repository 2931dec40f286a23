/*
 * Checks, on the demo that `useDemo` sets up, that a tap on the port's button for the revolution
 * studies opens their screen and leaves the research hall closed.
 */
import { useDemo } from '@demo/testing';
import { expect, test } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, opened, stage } from '@/testing/stage';
import { Diza } from '@/ui/screens/Diza';

const PORT = 'mainScene/prefabs/spacePortPrefab/spacePortPrefab';
const RESEARCH = 'mainScene/prefabs/spacePortPrefab/reserchPrefab/reserchPrefab';
const STUDIES = 'mainScene/prefabs/revStudyPrefab/revStudyPrefab';

await useDemo();

test('the research hall leads on to the revolution studies, and nowhere else with it', async () => {
  await login();
  await stage(PORT, STUDIES, RESEARCH);
  const port = await open(PORT, 'TopFullScreen');
  tap(port.getComponent(Diza)!.$ui._btn_revStudy);
  expect((await opened(STUDIES)).isValid).toBe(true);
  // Asked only after the studies have opened: before that, the hall's absence would say nothing
  // about the tap.
  expect(Invoke.Loader.findPrefabNode(RESEARCH)).toBeNull();
});
