import { useDemo } from '@demo/testing';
import { beforeAll, expect, test, vi } from 'vitest';
import { Invoke } from '@/core/services';
import { tap } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { login } from '@/testing/login';
import { open, opened, run, stage } from '@/testing/stage';
import { abountyHelper } from './abountyHelper';
import { abountyShowCapsuleToysPrefab } from './abountyShowCapsuleToysPrefab';
import { REVEAL } from './CapsulePage';
import { setSkipsMachine } from './capsuleKinds';
import { HalloweenDayPrefab } from './HalloweenDayPrefab';
import { HalloweenHelper } from './HalloweenHelper';

const MACHINE = 'mainScene/prefabs/ActivityPrefab/Halloween/HalloweenDayPrefab';
const SHOP = 'mainScene/prefabs/ActivityPrefab/Abounty/abountyUpPrefab';
const REWARDS = 'public/prefabs/getItems';
const TOYS = 5361;

await useDemo();
beforeAll(() => login());

test('ten capsules are drawn, opened at once, and count towards the rewards', async () => {
  await stage(MACHINE, REVEAL);
  setSkipsMachine(TOYS, true);
  const page = await open(MACHINE, 'Canvas', (node) => node.getComponent(HalloweenDayPrefab)!.setActivityId(TOYS));
  run(0.1);
  const dot = () => ReminderProxy.getReminderCount(Red.CapsuleToys, TOYS);
  const before = HalloweenHelper.getState(TOYS).totalCount!;
  tap(page.findDescendant('_wishTen')!);
  const reveal = await opened(REVEAL);
  run(2);
  const { _oneKeyBtn, _buttons, _blockBtn } = reveal.getComponent(abountyShowCapsuleToysPrefab)!.$ui;
  expect([HalloweenHelper.getState(TOYS).totalCount, _buttons!.active, dot()]).toEqual([before + 10, false, 1]);
  // The first time there is no way around the capsules.
  expect(_oneKeyBtn!.active).toBe(false);
  for (const capsule of [...reveal.findDescendant('_capsules')!.children]) {
    tap(capsule);
    run(0.5);
    if (reveal.findDescendant('_blockMask')!.active) {
      run(3);
      tap(_blockBtn!);
      run(0.5);
    }
  }
  expect(_buttons!.active).toBe(true);
});

test('the stock of the bounty is shared: what others take is gone for the player', () => {
  const [grand] = Invoke.Config.getRowInfos('ABountyExchange');
  expect(abountyHelper.getStock(grand!)).toBe(1);
  abountyHelper.mergeBagData({ exchangeCountMap: { [grand!.id]: 9 } });
  expect(abountyHelper.getStock(grand!)).toBe(0);
});

test('an exchange can be made as often as the player can pay it', async () => {
  await stage(SHOP, REWARDS);
  const { activityId } = abountyHelper.getActivity()!;
  const dialog = await open(SHOP, 'Canvas', (node) => {
    node
      .getComponent<InstanceType<typeof import('./abountyUpPrefab').abountyUpPrefab>>('abountyUpPrefab')!
      .setData(activityId);
  });
  run(0.1);
  const row = dialog.findDescendant('_scrollview')!.$ScrollViewE.getNodeItemByIndex(0)!;
  const coins = () => Invoke.Bag.getPropertyCount(1104);
  const [had, paid] = [coins(), Invoke.Bag.getPropertyCount(1001)];
  row.findDescendant('_countPicker')!.$countPicker.pick(2);
  tap(row.getChildByName('_btn')!);
  (await opened(REWARDS)).destroy();
  await vi.waitFor(() => expect([coins(), Invoke.Bag.getPropertyCount(1001)]).toEqual([had + 2, paid - 20]));
});
