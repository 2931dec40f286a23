import dayjs from 'dayjs';
import { refuseFiles } from '@/engine/assets/files';
import { limitDownloads } from '@/engine/assets/turns';
import { device } from '@/engine/platform/device';
import { refusePlain } from './http/plainTraffic';

declare global {
  /** The page may limit the downloads at the same time. */
  var loadMaxConcurrency: number | undefined;
  /** Parts of addresses whose JSON files are packed; a start-up script fills it. */
  var jsonToBinPaths: string[] | undefined;
  var customRetryFailTimeOutLogCount: number;
  var customIsJsonBinUrl: (url: string) => boolean;
}

/** Of a failing network only every tenth download is worth a line in the log. */
const GIVE_UPS_PER_LINE = 10;

Object.assign(globalThis, {
  customRetryLoadMaxTimesImg: 1,
  customRetryLoadIntervalImg: 6000,
  customRetryFailTimeOutImg: 30_000,
  customRetryLoadMaxTimesFile: 1,
  customRetryLoadIntervalFile: 6000,
  customRetryFailTimeOutFile: 30_000,
  customRetryFailTimeOutLogCount: 0,
  customRetryFailTimeOutLogFun(text: string): void {
    globalThis.customRetryFailTimeOutLogCount++;
    if (globalThis.customRetryFailTimeOutLogCount < GIVE_UPS_PER_LINE) return;
    globalThis.customRetryFailTimeOutLogCount = 0;
    console.error(`[${dayjs().format('M月D日H小时m分s秒')}] ${text}`);
  },
  customIsJsonBinUrl: (url: string): boolean => globalThis.jsonToBinPaths?.some((part) => url.includes(part)) ?? false,
});

refuseFiles(refusePlain);
if (device.isBrowser && globalThis.loadMaxConcurrency) limitDownloads(globalThis.loadMaxConcurrency);
