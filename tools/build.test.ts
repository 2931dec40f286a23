import { execFileSync } from 'node:child_process';
import { readdirSync, readFileSync } from 'node:fs';
import { expect, test } from 'vitest';

const INTO = '.cache/players';
const SCRIPTS = `${INTO}/page/assets`;

test('a build for players has none of the developers’ tools', { timeout: 300_000 }, () => {
  const env = { ...process.env, NODE_ENV: 'production', VITE_PLATFORM_NAME: 'web-dxxev-1' };
  execFileSync(process.execPath, ['tools/build.mjs', '--into', INTO], { env });
  const scripts = readdirSync(SCRIPTS).filter((name) => name.endsWith('.js'));
  const withTools = scripts.filter((name) =>
    /cfgSkillCamera|listChatTest/.test(readFileSync(`${SCRIPTS}/${name}`, 'utf8')),
  );
  expect([scripts.length > 0, withTools]).toEqual([true, []]);
});
