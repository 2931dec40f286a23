import { useDemo } from '@demo/testing';
import { expect, test, vi } from 'vitest';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { stage } from '@/testing/stage';
import { getItems } from './getItems';

test('the first share of a day brings its reward, further ones nothing', async () => {
  const demo = await useDemo();
  await login();
  await stage();
  const show = vi.spyOn(getItems, 'show').mockReturnValue();
  const share = () => Invoke.Event.emit(EventKeyEnum.WXBINDSHAREREWARD);
  const rewarded = new Promise<void>((done) => Invoke.Event.once(EventKeyEnum.WXBINDSHAREREWARDINNER, done));
  share();
  await rewarded;
  expect(show).toHaveBeenCalledOnce();
  expect(demo.player('tester', 1).data.userData.wechatData).toMatchObject({ miscMap: { wx_daily_share_reward: 1 } });
  const request = vi.spyOn(Invoke.Net, 'request');
  share();
  expect(request).not.toHaveBeenCalled();
});
