import { provide } from '@/core/services';
import { type HttpCallback, type HttpHeaders, httpRequest, RequestMethod } from './httpRequest';

declare module '@/core/services' {
  interface Services {
    Http: HttpHelper;
  }
}

/** The common fields of the game's HTTP replies; 200 is success. */
export interface HttpReply {
  code?: number;
  message?: string;
}

export type HttpParams = Record<string, string | number | boolean | null | undefined>;
type ExtraHeaders = Record<string, string | null | undefined>;

/**
 * HTTP calls with a JSON reply:
 *
 *     Invoke.Http.postRequest<TokenReply>(url, { uid }, (status, reply) => { if (reply?.code === 200) … });
 */
export class HttpHelper {
  /** Each GET carries the time, so that no cache answers it. */
  getRequest<T = HttpReply>(
    url: string,
    params: HttpParams | null | undefined,
    callback: HttpCallback<T>,
    headers?: ExtraHeaders,
  ): void {
    const sent = params ?? {};
    sent.timesamp = Date.now();
    const query = Object.entries(sent)
      .filter(([, value]) => value !== null && value !== undefined)
      .map(([name, value]) => `${name}=${encodeURIComponent(value!)}`)
      .join('&');
    const address = `${encodeURI(url)}${url.includes('?') ? '&' : '?'}${query}`;
    httpRequest(address, RequestMethod.Get, this.getHearderArgs(url, RequestMethod.Get, headers), sent, callback);
  }

  /** Headers that the caller gives are sent as they are. */
  postRequest<T = HttpReply>(
    url: string,
    body: unknown,
    callback: HttpCallback<T>,
    headers?: HttpHeaders | null,
    _unused?: unknown,
    outlive?: boolean,
  ): void {
    const sent = headers ?? this.getHearderArgs(url, RequestMethod.Post);
    httpRequest(encodeURI(url), RequestMethod.Post, sent, body, callback, outlive);
  }

  putRequest<T = HttpReply>(url: string, body: unknown, callback: HttpCallback<T>, headers?: ExtraHeaders): void {
    this.send(url, RequestMethod.Put, body, callback, headers);
  }

  deleteRequest<T = HttpReply>(url: string, body: unknown, callback: HttpCallback<T>, headers?: ExtraHeaders): void {
    this.send(url, RequestMethod.Delete, body, callback, headers);
  }

  patchRequest<T = HttpReply>(url: string, body: unknown, callback: HttpCallback<T>, headers?: ExtraHeaders): void {
    this.send(url, RequestMethod.Patch, body, callback, headers);
  }

  /** The headers of a request: JSON, and every extra one that isn't empty. */
  getHearderArgs(_url: string, _method: RequestMethod, extra: ExtraHeaders = {}): HttpHeaders {
    const headers: HttpHeaders = { 'content-type': 'application/json' };
    for (const [name, value] of Object.entries(extra)) if (value) headers[name] = value;
    return headers;
  }

  private send<T>(
    url: string,
    method: RequestMethod,
    body: unknown,
    callback: HttpCallback<T>,
    headers?: ExtraHeaders,
  ): void {
    httpRequest(encodeURI(url), method, this.getHearderArgs(url, method, headers), body, callback);
  }
}

provide('Http', () => new HttpHelper());
