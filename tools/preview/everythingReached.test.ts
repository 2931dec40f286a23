import { beforeAll, expect, test, vi } from 'vitest';
import { reachEverything } from './everything';
import { close, comeIn, demo, enterGame, open, opened, screens, textsOn } from './play';

const EXCEPTIONS: Record<string, string> = {
  asInitPreviewPrefab: 'The unit of its sample can’t be reset any more.',
};
const isMeant = (path: string): boolean => path.startsWith('testScene/') || path.split('/').at(-1)! in EXCEPTIONS;

/** Such as level 121 of 120. */
function isBeyond(text: string): boolean {
  return [...text.matchAll(/(\d+) ?\/ ?(\d+)/g)].some(
    ([, now, most]) => Number(most) >= 10 && Number(now) === Number(most) + 1,
  );
}

beforeAll(async () => {
  await enterGame();
  reachEverything(demo.player('demo'));
  await comeIn();
});

test('every screen is fit for a player who has reached everything', async () => {
  const faults: Record<string, unknown[]> = {};
  const errors = vi.mocked(console.error);
  for (const path of screens().filter((path) => !isMeant(path))) {
    errors.mockClear();
    await open(path);
    const found = [...errors.mock.calls.flat().map(String), ...opened().flatMap(textsOn).filter(isBeyond)];
    if (found.length > 0) faults[path] = found;
    await close();
  }
  expect(faults).toEqual({});
});
