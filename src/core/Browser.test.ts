import { afterEach, expect, test, vi } from 'vitest';
import { getBrowser } from './Browser';

afterEach(() => void vi.unstubAllGlobals());

const webkit = 'AppleWebKit/537.36 (KHTML, like Gecko)';

test.each([
  ['Mozilla/5.0 (Windows NT 10.0; Trident/7.0; rv:11.0) like Gecko', 'IE', '11', undefined],
  ['Mozilla/4.0 (compatible; MSIE 8.0; Windows NT 6.1)', 'IE', '8', undefined],
  [`Mozilla/5.0 (X11; Linux x86_64) ${webkit} Chrome/120.0.0.0 Safari/537.36 OPR/106.0`, 'Opera', '106', undefined],
  [`Mozilla/5.0 (Linux; Android 14) ${webkit} Chrome/120.0.0.0 Mobile Safari/537.36`, 'Chrome', '120', 'Android'],
  ['Mozilla/5.0 (iPhone) AppleWebKit/605.1 Version/17.2 Mobile/15E148 Safari/604.1', 'Safari', '17', 'iPhone'],
  ['unheard of', 'Netscape', '5.0 (X11)', undefined],
])('%s', (userAgent, browser, version, mobile) => {
  vi.stubGlobal('navigator', { userAgent, appName: 'Netscape', appVersion: '5.0 (X11)' });
  expect(getBrowser()).toEqual({ browser, version, mobile });
});
