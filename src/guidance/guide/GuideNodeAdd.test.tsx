import { expect, test } from 'vitest';
import { part, ref } from '@/engine';
import { GuideNodeMgr } from '@/player/GuideNodeMgr';
import { place } from '@/testing/stage';
import { GuideNodeAdd } from './GuideNodeAdd';

test('a prefab registers its targets; the last one of a key counts until it is gone', () => {
  const screen = () =>
    place(
      <node>
        {part(GuideNodeAdd, { keys: ['first', 'second', 'third'], nodes: [ref('a'), ref('b')] })}
        <node name="a" />
        <node name="b" />
      </node>,
    );
  const find = (key: string) => GuideNodeMgr.getGuideNode(key);
  const old = screen();
  expect([find('first')?.name, find('second')?.name, find('third')]).toEqual(['a', 'b', null]);
  const fresh = screen();
  old.destroy();
  expect(find('first')).toBe(fresh.getChildByName('a'));
  fresh.destroy();
  expect(find('first')).toBeNull();
});
