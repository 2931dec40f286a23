import { Semaphore } from 'es-toolkit';

declare global {
  // A page may set these before the scripts run.
  var customRetryLoadMaxTimesImg: number;
  var customRetryLoadIntervalImg: number;
  var customRetryFailTimeOutImg: number;
  var customRetryLoadMaxTimesFile: number;
  var customRetryLoadIntervalFile: number;
  var customRetryFailTimeOutFile: number;
  /** Told of every download that was given up. */
  var customRetryFailTimeOutLogFun: ((text: string) => void) | undefined;
}

interface Patience {
  retries: number;
  /** Milliseconds between two tries. */
  pause: number;
  /** Milliseconds after which a try is given up. */
  giveUp: number;
}

const patience = {
  image: (): Patience => ({
    retries: globalThis.customRetryLoadMaxTimesImg ?? 0,
    pause: globalThis.customRetryLoadIntervalImg ?? 0,
    giveUp: globalThis.customRetryFailTimeOutImg ?? 0,
  }),
  file: (): Patience => ({
    retries: globalThis.customRetryLoadMaxTimesFile ?? 0,
    pause: globalThis.customRetryLoadIntervalFile ?? 0,
    giveUp: globalThis.customRetryFailTimeOutFile ?? 0,
  }),
};

/** The server's own "no" is final; a broken or silent connection deserves another try. */
export class Refused extends Error {}

/** Only a restart of the client brings it. */
export class NeedsRestart extends Refused {}

/** The client's own scripts are asked for as long as the wait indicator covers the screen, in milliseconds. */
const SCRIPT_PATIENCE = 30_000;
const SCRIPT_PAUSE = 2000;

const wait = (milliseconds: number): Promise<void> => new Promise((done) => setTimeout(done, milliseconds));

let slots: Semaphore | null = null;

/** Most downloads at the same time; before it is called, the platform decides. */
export function limitDownloads(atOnce: number): void {
  slots = new Semaphore(atOnce);
}

async function inTurn<T>(read: () => Promise<T>): Promise<T> {
  if (!slots) return read();
  const taken = slots;
  await taken.acquire();
  try {
    return await read();
  } finally {
    taken.release();
  }
}

/** Runs a download, again if the connection fails, and ends it when it takes too long. */
export async function download<T>(kind: 'image' | 'file', url: string, read: () => Promise<T>): Promise<T> {
  const { retries, pause, giveUp } = patience[kind]();
  for (let left = retries; ; left--) {
    try {
      return await inTurn(() => inTime(read(), giveUp, url));
    } catch (error) {
      if (error instanceof Refused || left <= 0) throw givenUp(url, error);
      await wait(pause);
    }
  }
}

/** Fetches a part of the client itself: the player can't go on without it, so it has to outlast a short loss of the line. */
export async function downloadScript<T>(name: string, read: () => Promise<T>): Promise<T> {
  const end = Date.now() + SCRIPT_PATIENCE;
  for (let wasThere = false; ; ) {
    try {
      return await inTurn(() => inTime(read(), Math.max(1, end - Date.now()), name));
    } catch (error) {
      const status = await statusOf(error);
      const isThere = status === 200;
      // A newer client has taken its place, or the browser never asks again for a script that has failed once.
      if (status === 404 || (isThere && wasThere)) throw givenUp(name, new NeedsRestart(String(error)));
      wasThere = isThere;
      if (Date.now() + SCRIPT_PAUSE >= end) throw givenUp(name, error);
      await wait(SCRIPT_PAUSE);
    }
  }
}

/** What the server says of a script that wasn't imported, which the error doesn't tell; most browsers name its address. */
async function statusOf(error: unknown): Promise<number | undefined> {
  const [address = import.meta.url] = /https?:\S+/.exec(String(error)) ?? [];
  return inTime(fetch(address, { method: 'HEAD', cache: 'no-store' }), SCRIPT_PAUSE, address).then(
    ({ status }) => status,
    () => undefined,
  );
}

function givenUp(url: string, error: unknown): unknown {
  globalThis.customRetryFailTimeOutLogFun?.(`${url}: ${error instanceof Error ? error.message : error}`);
  return error;
}

function inTime<T>(work: Promise<T>, milliseconds: number, url: string): Promise<T> {
  if (milliseconds <= 0) return work;
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Error(`${url}: no answer in ${milliseconds} ms`)), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
