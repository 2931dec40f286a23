import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { login } from '@/testing/login';
import { open, stage } from '@/testing/stage';
import { collectBuildGiftBuy } from './collectBuildGiftBuy';
import { collectBuildHelper, PackType, PriceType } from './collectBuildHelper';

const DIALOG = 'mainScene/prefabs/collect/collectBuild/collectBuildGiftBuy';

await useDemo();
beforeAll(() => login());

test('who has spent his diamonds meanwhile buys no packs, not even none of them', async () => {
  const buy = vi.spyOn(collectBuildHelper, 'buyPack');
  const explain = vi.spyOn(itemInfoPrefab, 'show').mockReturnValue();
  const pack = Invoke.Config.getRowInfos('collect_pack', 'pack_type', PackType.fixed).find(
    ({ type }) => type === PriceType.diamonds,
  )!;
  vi.spyOn(Invoke.Bag, 'getPropertyCount').mockReturnValue(pack.pay - 1);
  await stage(DIALOG);
  const dialog = await open(DIALOG, 'Canvas', (node) =>
    node.getComponent(collectBuildGiftBuy)!.setData({ id: pack.reward[0].id, pack }),
  );
  tap(dialog.findDescendant('_buy')!);
  expect([explain.mock.calls.length, buy.mock.calls.length]).toEqual([1, 0]);
});
