/*
 * Runs HttpHelper over real connections to a server on the loopback address, which sends back as
 * JSON the method, address, content type and body it received. The tests thus check what fetch
 * really sent. `base` is empty until the server listens, so addresses are built inside the tests.
 */
import { createServer, type IncomingMessage } from 'node:http';
import type { AddressInfo } from 'node:net';
import { afterAll, beforeAll, expect, test, vi } from 'vitest';
import { HttpHelper } from './HttpHelper';

/** Answers what it was asked; "/broken" answers no JSON, "/silent" nothing. */
const server = createServer(async (request, response) => {
  const body = await read(request);
  const { method, url, headers } = request;
  // The response is never ended, so the caller's own time limit has to finish the request.
  if (url === '/silent') return;
  response.statusCode = url === '/refused' ? 403 : 200;
  response.end(url === '/broken' ? '<html>' : JSON.stringify({ method, url, type: headers['content-type'], body }));
});

const read = async (request: IncomingMessage) => (await request.toArray()).join('');

interface Echo {
  method: string;
  url: string;
  type?: string;
  body: string;
}

type Callback = (status: number, body: Echo | null) => void;

const http = new HttpHelper();
let base = '';

beforeAll(async () => {
  // Port 0 lets the system pick a free one, whose number is known only once the server listens.
  await new Promise<void>((done) => server.listen(0, '127.0.0.1', done));
  base = `http://127.0.0.1:${(server.address() as AddressInfo).port}`;
});

afterAll(() => {
  // Connections still open would hold up the closing of the server.
  server.closeAllConnections();
  server.close();
});

const reply = (call: (callback: Callback) => void) =>
  new Promise<{ status: number; body: Echo | null }>((done) => call((status, body) => done({ status, body })));

test('a GET leaves out empty parameters and always carries the time', async () => {
  const { body } = await reply((done) => http.getRequest(`${base}/a b`, { a: 'x&y', b: null }, done));
  expect(body).toMatchObject({ method: 'GET', type: 'application/json', body: '' });
  // The space is encoded with the address and the "&" with the value, while `b` is dropped for
  // being null.
  expect(body?.url).toMatch(/^\/a%20b\?a=x%26y&timesamp=\d{13}$/);
  const bare = await reply((done) => http.getRequest(`${base}/version?app=1`, null, done));
  expect(bare.body?.url).toMatch(/^\/version\?app=1&timesamp=\d{13}$/);
});

test('bodies go as JSON, with the headers that were asked for', async () => {
  const plain = await reply((done) => http.postRequest(base, { uid: '中' }, done));
  expect(plain.body).toMatchObject({ method: 'POST', type: 'application/json', body: '{"uid":"中"}' });
  // Headers given to a POST replace the default ones, whereas those given to a PUT are merged into
  // them.
  const own = await reply((done) => http.postRequest(base, {}, done, { 'x-sign': '1' }));
  expect(own.body?.type).not.toBe('application/json');
  const put = await reply((done) => http.putRequest(base, {}, done, { 'content-type': 'text/json', 'x-empty': '' }));
  expect(put.body).toMatchObject({ method: 'PUT', type: 'text/json' });
});

test('a failure reports no body, and the status as far as there is one', async () => {
  expect(await reply((done) => http.getRequest('http://127.0.0.1:1', {}, done))).toEqual({ status: 0, body: null });
  // The status is stored before the body is parsed, so 200 survives the parse error.
  expect(await reply((done) => http.postRequest(`${base}/broken`, {}, done))).toEqual({ status: 200, body: null });
  expect((await reply((done) => http.postRequest(`${base}/refused`, {}, done))).status).toBe(403);
});

test('a request that is never answered is given up after half a minute', async () => {
  const { setTimeout } = globalThis;
  // Only the delay of 30,000 ms shrinks, to 30 ms; other timers keep theirs.
  const sooner = (act: () => void, ms?: number, ...args: []) => setTimeout(act, ms === 30_000 ? 30 : ms, ...args);
  vi.stubGlobal('setTimeout', sooner);
  expect(await reply((done) => http.postRequest(`${base}/silent`, {}, done))).toEqual({ status: 0, body: null });
  vi.unstubAllGlobals();
});
