import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { touchInput } from '@/engine';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { varkonUpStarPrefab } from './varkonUpStarPrefab';

const PANEL = 'mainScene/prefabs/varkonPrefab/varkonUpStarPrefab';

await useDemo();
beforeAll(() => login());

test('units that were chosen for the player are used up only by a tap that can be meant for them', async () => {
  await stage(PANEL);
  const panel = (await open(PANEL)).getComponent(varkonUpStarPrefab)!;
  panel.setData('h_7');
  panel.updateUI();
  run(0.1);
  const { worldPosition } = panel.$ui._btn_oneAdd;
  const request = vi.spyOn(Invoke.Net, 'request').mockReturnValue();
  const requests = [0.3, 0.3, 0.6, 0.1].map((pause) => {
    touchInput.press(0, worldPosition);
    touchInput.release(0, worldPosition);
    run(pause);
    return request.mock.calls.length;
  });
  expect(requests).toEqual([0, 0, 0, 1]);
});
