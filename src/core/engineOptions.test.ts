/*
 * Checks the global hooks and download rules that take effect through the bare import of
 * engineOptions: thinned-out logging, the test for packed files and the refusal of plain
 * addresses. The limit on downloads is set by the test itself.
 */
import { expect, it, vi } from 'vitest';
import { files } from '@/engine/assets/files';
import { limitDownloads } from '@/engine/assets/turns';
import { AppConst } from './AppConst';
import './engineOptions';

it('logs every tenth download that was given up', () => {
  const error = vi.spyOn(console, 'error').mockImplementation(() => {});
  // The counter starts again after each line, so 20 calls leave two lines, for files 10 and 20.
  for (let i = 1; i <= 20; i++) globalThis.customRetryFailTimeOutLogFun?.(`file ${i}`);
  expect(error.mock.calls).toEqual([
    [expect.stringMatching(/^\[\d+月\d+日\d+小时\d+分\d+秒\] file 10$/)],
    [expect.stringMatching(/file 20$/)],
  ]);
  error.mockRestore();
});

it('knows packed files by the parts of addresses that a start-up script lists', () => {
  expect(globalThis.customIsJsonBinUrl('a/config/item.json')).toBe(false);
  globalThis.jsonToBinPaths = ['/config/'];
  expect(globalThis.customIsJsonBinUrl('a/config/item.json')).toBe(true);
});

it('downloads no more files at once than the page allows', async () => {
  let running = 0;
  let most = 0;
  // Each answer is held back for a moment so that requests overlap; `most` keeps the highest
  // number under way at once.
  vi.stubGlobal('fetch', async () => {
    most = Math.max(most, ++running);
    await new Promise((done) => setTimeout(done, 1));
    running--;
    return Response.json({});
  });
  limitDownloads(2);
  await Promise.all(['a', 'b', 'c', 'd', 'e'].map((name) => files.json(name)));
  expect(most).toBe(2);
});

it('fetches files without encryption in test builds only', async () => {
  vi.stubGlobal('fetch', async () => Response.json({}));
  const plain = 'http://files.example/clientCfg.json';
  expect(await files.json(plain)).toEqual({});
  // The same address that was just fetched is refused once isTest answers false.
  vi.spyOn(AppConst, 'isTest').mockReturnValue(false);
  await expect(files.json(plain)).rejects.toThrow('not encrypted');
  expect(await files.json('https://files.example/clientCfg.json')).toEqual({});
});
