import { strToU8, zipSync } from 'fflate';
import { expect, test } from 'vitest';
import { readZipText } from './zip';

test('what would unpack to more than the limit is not unpacked', () => {
  const archive = zipSync({ a: strToU8('x'.repeat(1_000)) });
  expect(readZipText(archive, 'a', 1_000)).toHaveLength(1_000);
  expect(() => readZipText(archive, 'a', 999)).toThrow();
});
