import { useDemo } from '@demo/testing';
import { afterAll, beforeAll, expect, it, vi } from 'vitest';
import { AppConst } from '@/core/AppConst';
import { Invoke } from '@/core/services';
import { login } from '@/testing/login';
import { STATManager } from './STATManager';

await useDemo();
beforeAll(() => login());
afterAll(() => Object.assign(AppConst, { STAT_IS_USE: false, STAT_URL: '' }));

it('posts progress together with who made it, once there is an address', () => {
  vi.spyOn(console, 'log').mockReturnValue();
  const post = vi.spyOn(Invoke.Http, 'postRequest').mockReturnValue();
  const player = Invoke.userData.getUserInfo();
  delete player.nickname;
  AppConst.STAT_IS_USE = true;
  STATManager.fb_cracks_progress({ chapter_id: 2, floor: 7 });
  expect(post).not.toHaveBeenCalled();
  AppConst.STAT_URL = 'http://statistics/api/log/item';
  STATManager.fb_cracks_progress({ chapter_id: 2, floor: 7 });
  expect(post.mock.calls.map(([url, record]) => [url, record])).toEqual([
    [
      'http://statistics/api/log/item',
      {
        event: 'fb_cracks_progress',
        properties: { chapter_id: 2, floor: 7 },
        server: 1,
        name: '',
        namid: player.userId,
        uid: 'tester',
        level: player.level,
        vip_level: player.vip,
      },
    ],
  ]);
});
