import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import { expect, test } from 'vitest';

const sources = ['src', 'assets', 'demo', 'tools']
  .flatMap((folder) => readdirSync(folder, { recursive: true, encoding: 'utf8' }).map((file) => join(folder, file)))
  .filter((file) => /\.tsx?$/.test(file))
  .map((file) => ({ file, text: readFileSync(file, 'utf8') }));

const BLOCK = /\/\*[\s\S]*?\*\//g;
/** A line of an example stands further in than the comment's words. */
const EXAMPLE = /^ *\* {5}.*$/gm;
/** What is before a dot or after it, unless the reader's own class has it. */
const NAMES = /\b[A-Za-z_$][\w$]*(?=\.[A-Za-z_$])|(?<=(?<!\bthis)\.)[A-Za-z_$][\w$]*/g;

test('what the examples in comments use is there', () => {
  const known = new Set(sources.flatMap(({ text }) => text.replace(BLOCK, '').match(/[\w$]+/g) ?? []));
  const gone = sources.flatMap(({ file, text }) =>
    (text.match(BLOCK) ?? [])
      .flatMap((comment) => comment.match(EXAMPLE) ?? [])
      .flatMap((line) => line.match(NAMES) ?? [])
      .filter((name) => !known.has(name))
      .map((name) => `${file}: ${name}`),
  );
  expect(gone).toEqual([]);
});
