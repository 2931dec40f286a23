import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, run, stage } from '@/testing/stage';
import { TooltipText } from '@/ui/overlays/TooltipText';
import type { varkonHeroSkinPrefab } from './varkonHeroSkinPrefab';

const SCREEN = 'mainScene/prefabs/varkonPrefab/varkonHeroSkinPrefab';

await useDemo();
beforeAll(() => login());

test('the selected look is put on, with what it adds; the one that is worn is not asked for', async () => {
  const toast = vi.spyOn(TooltipText, 'i18nShow').mockReturnValue();
  const unit = () => Invoke.heroData.getDataByIdAlias('h_1')!;
  await stage(SCREEN);
  const node = await open(SCREEN, 'Canvas', (screen) =>
    screen.getComponent<varkonHeroSkinPrefab>('varkonHeroSkinPrefab')!.setData(unit()),
  );
  const dress = (index: number): void => {
    Invoke.Event.emit(EventKeyEnum.VARKONHEROSKINUPDATE, 'setHeroSkinInfo', index);
    run(0.5);
    tap(node.findDescendant('_btnDress')!);
  };
  dress(0);
  expect(toast.mock.calls).toEqual([['6_varkons_10016']]);
  const { atk } = unit().attr!;
  dress(1);
  await vi.waitFor(() => expect(toast).toHaveBeenLastCalledWith('6_varkons_10017'));
  expect([unit().skin, unit().attr!.atk > atk]).toEqual([234011, true]);
  dress(0);
  await vi.waitFor(() => expect(unit().skin).toBe(0));
});
