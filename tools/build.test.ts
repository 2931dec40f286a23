import { execFileSync } from 'node:child_process';
import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { PAGE_HEADERS } from '@demo/headers';
import { beforeAll, expect, test } from 'vitest';

const INTO = '.cache/players';
const SCRIPTS = `${INTO}/page/assets`;

beforeAll(() => {
  const env = { ...process.env, NODE_ENV: 'production', VITE_PLATFORM_NAME: 'web-dxxev-1' };
  execFileSync(process.execPath, ['tools/build.mjs', '--into', INTO], { env });
});

test('a build for players has none of the developers’ tools', () => {
  const scripts = readdirSync(SCRIPTS).filter((name) => name.endsWith('.js'));
  const withTools = scripts.filter((name) =>
    /cfgSkillCamera|listChatTest/.test(readFileSync(`${SCRIPTS}/${name}`, 'utf8')),
  );
  expect([scripts.length > 0, withTools]).toEqual([true, []]);
});

test('it carries the notices of libraries and font', () => {
  const notices = readFileSync(`${INTO}/page/licenses.md`, 'utf8');
  for (const part of ['pixi.js', 'three', 'SIL OPEN FONT LICENSE']) expect(notices).toContain(part);
});

test('the headers that deployers are told let the script in the page run', () => {
  const [, script] = /<script>(.+?)<\/script>/s.exec(readFileSync(`${INTO}/page/index.html`, 'utf8'))!;
  const digest = createHash('sha256').update(script).digest('base64');
  for (const headers of [readFileSync('README.md', 'utf8'), PAGE_HEADERS['content-security-policy']]) {
    expect(headers).toContain(`'sha256-${digest}'`);
  }
});
