import { expect, test, vi } from 'vitest';
import { BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import { engine, Node } from '@/engine';
import '@/net/netHelper';
import { pageUsers, UserPages } from './UserPages';

test('a team that has gone leaves the list before the server answers, though its player has another one there', () => {
  const request = vi.spyOn(Invoke.Net, 'request').mockImplementation((_route, _data, callback) => {
    callback?.({ code: 200, result: { userBaseDataArr: [{ userId: 7 }] } as never });
  });
  const node = new Node();
  engine.scene.addChild(node);
  const owner = node.addComponent(UserPages);
  const show = vi.fn();
  const list = (...teams: number[]): unknown => {
    const entries = teams.map((index) => ({ userId: 7, index }));
    pageUsers(owner, entries, { scene: BATTLE_SCENE.PVP_COLSTAR }, show);
    return show.mock.lastCall![0].map(({ index }: { index: number }) => index);
  };
  expect(list(0, 1)).toEqual([0, 1]);
  request.mockReturnValue();
  expect(list(1)).toEqual([1]);
});
