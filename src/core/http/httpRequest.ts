import { logger } from '@/core/Logger';
import { refusePlain } from './plainTraffic';

export enum RequestMethod {
  Get = 'GET',
  Post = 'POST',
  Put = 'PUT',
  Delete = 'DELETE',
  Patch = 'PATCH',
}

export type HttpHeaders = Record<string, string>;

/** A request on a bad line may never be answered. */
const GIVE_UP = 30_000;

/** Gets the HTTP status (0 without an answer) and the reply's JSON, null when there is none. */
export type HttpCallback<T> = (status: number, body: T | null) => void;

/**
 * Sends one request and reports its outcome exactly once. With `outlive` a small request is finished even when the
 * player closes the page.
 */
export async function httpRequest<T>(
  url: string,
  method: RequestMethod,
  headers: HttpHeaders,
  data: unknown,
  callback: HttpCallback<T>,
  outlive = false,
): Promise<void> {
  const ending = new AbortController();
  const timer = setTimeout(() => ending.abort(new Error('no answer')), GIVE_UP);
  let status = 0;
  let body: T | null = null;
  try {
    const refusal = refusePlain(url);
    if (refusal) throw new Error(refusal);
    const content = method === RequestMethod.Get ? undefined : JSON.stringify(data);
    const options = { method, headers, body: content, keepalive: outlive, signal: ending.signal };
    const response = await fetch(url, options);
    status = response.status;
    body = (await response.json()) as T;
  } catch (error) {
    // The query is left out: it may hold what a player wrote.
    logger.warn('httpRequest', `${method} ${url.split('?')[0]} failed with status ${status}`, error);
  }
  clearTimeout(timer);
  callback(status, body);
}
