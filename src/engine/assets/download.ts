import { sumBy } from 'es-toolkit';
import { inTurn, Need } from './turns';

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
  /** Milliseconds without anything new after which a try is given up. */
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

/** Fetches a whole file, again if the connection fails. */
export async function download(kind: 'image' | 'file', url: string, need = Need.now): Promise<Response> {
  const { retries, pause, giveUp } = patience[kind]();
  for (let left = retries; ; left--) {
    try {
      return await inTurn(need, () => fetchWhole(url, giveUp));
    } catch (error) {
      if (error instanceof Refused || left <= 0) throw givenUp(url, error);
      await wait(pause);
    }
  }
}

/** A slow file is no silent one: it may take as long as it likes while something comes. */
async function fetchWhole(url: string, giveUp: number): Promise<Response> {
  const ending = new AbortController();
  let timer: ReturnType<typeof setTimeout> | undefined;
  const listen = (): void => {
    clearTimeout(timer);
    if (giveUp > 0) timer = setTimeout(() => ending.abort(new Error(`${url}: silent for ${giveUp} ms`)), giveUp);
  };
  try {
    listen();
    const response = await fetch(url, { signal: ending.signal });
    if (!response.ok) throw new Refused(`${url}: ${response.status} ${response.statusText}`);
    const parts: Uint8Array[] = [];
    const reader = response.body?.getReader();
    for (let part = await reader?.read(); part?.value; part = await reader?.read()) {
      listen();
      parts.push(part.value);
    }
    return new Response(joined(parts), { headers: response.headers });
  } finally {
    clearTimeout(timer);
  }
}

/** A `Blob` would do it, too, by way of another process. */
function joined(parts: readonly Uint8Array[]): Uint8Array<ArrayBuffer> {
  const whole = new Uint8Array(sumBy(parts, ({ length }) => length));
  let end = 0;
  for (const part of parts) {
    whole.set(part, end);
    end += part.length;
  }
  return whole;
}

/** Fetches a part of the client itself: the player can't go on without it, so it has to outlast a short loss of the line. */
export async function downloadScript<T>(name: string, read: () => Promise<T>, need = Need.now): Promise<T> {
  let end = 0;
  // Whoever comes to wait for what was fetched ahead is as patient as others.
  need.whenUrgent(() => {
    if (end > 0) end = Date.now() + SCRIPT_PATIENCE;
  });
  const tryOnce = (): Promise<T> => {
    end ||= Date.now() + SCRIPT_PATIENCE;
    return inTime(read(), Math.max(1, end - Date.now()), name);
  };
  for (let wasThere = false; ; ) {
    try {
      return await inTurn(need, tryOnce);
    } catch (error) {
      const status = await statusOf(error);
      // A script that was still arriving can be asked for again.
      const isThere = status === 200 && !(error instanceof Silent);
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

/** Nothing came in time. */
class Silent extends Error {}

export function inTime<T>(work: Promise<T>, milliseconds: number, url: string): Promise<T> {
  return new Promise((resolve, reject) => {
    const timer = setTimeout(() => reject(new Silent(`${url}: no answer in ${milliseconds} ms`)), milliseconds);
    work.then(resolve, reject).finally(() => clearTimeout(timer));
  });
}
