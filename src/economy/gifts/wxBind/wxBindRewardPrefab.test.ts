import { afterEach, beforeEach, expect, it, vi } from 'vitest';
import '@/features';
import { Invoke } from '@/core/services';
import { type Node, tap } from '@/engine';
import { VLWChatSDKHelper } from '@/net/bridges/VLWChatSDKHelper';
import { useBuild } from '@/testing/publisher';
import { open, run, stage } from '@/testing/stage';
import { useTables } from '@/testing/tables';

const DAY = 86_400_000;
const PREFAB = 'mainScene/prefabs/wxBindRewardPrefab';
const info = () => Invoke.userData.getUserInfo();

beforeEach(async () => {
  useBuild('wechatgame-vorla2', 'miniGame');
  useTables({
    eventMiscConfig: [{ name: 'wx_desktop_reward', value: [{ id: 3, num: 200 }] }],
    item: [{ id: 3, img: 'diamond' }],
    public: [{ name: 'refreshTimeDelay', value: [5] }],
  });
  await stage();
});
afterEach(() => void vi.restoreAllMocks());

async function show() {
  const screen = await open(PREFAB);
  const part = (name: string): Node => screen.findDescendant(name)!;
  return { screen, part, caption: () => part('_img_goto').$i18nSprite.string.split('/')[1] };
}
const pointer = (screen: Node) => screen.getChildByName('clickTips');

it.each([
  ['paid enough long ago', {}, true],
  ['paid too little', { payTotalAmount: 9999 }, false],
  ['came today', { createTime: Date.now() - DAY / 2 }, false],
  ['redeemed a gift code', { exchangeCodeData: { code: 1 } }, false],
])('leads who %s to the service or not', async (_, role, isLed) => {
  Object.assign(info(), { payTotalAmount: 10_000, createTime: Date.now() - DAY - 1 }, role);
  const { part, caption } = await show();
  expect([part('_toggle1').active, part('_txt_gz').active, part('_scrollView').active]).toEqual([isLed, isLed, !isLed]);
  expect(caption()).toBe(isLed ? 'img_gotoGz' : 'img_addDesktop');
});

it('points at the menu, then lets the player claim', async () => {
  const { screen, part, caption } = await show();
  const claim = vi.spyOn(VLWChatSDKHelper, 'wechatMisc').mockImplementation((_, done) => {
    info().wechatData = { miscMap: { wx_desktop_reward: 1 } };
    done({ rewards: [] } as never);
  });
  vi.spyOn(Invoke.Loader, 'loadPrefab').mockReturnValue();
  tap(part('_btn_goto'));
  expect(pointer(screen)).toBeTruthy();
  run(3.1);
  expect([pointer(screen), caption(), claim.mock.calls]).toEqual([null, 'img_get', []]);
  tap(part('_btn_goto'));
  expect(claim).toHaveBeenCalledOnce();
  expect(part('_btn_goto').active).toBe(false);
});

it('takes the pointer away before it closes', async () => {
  const { screen, part } = await show();
  tap(part('_btn_goto'));
  tap(part('_img_close'));
  expect([pointer(screen), screen.isValid]).toEqual([null, true]);
  tap(part('_img_close'));
  expect(screen.isValid).toBe(false);
});
