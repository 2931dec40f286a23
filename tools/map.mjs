// npm run map -- src/ui assets/kit
// Lists what folders export, each with the first sentence of its description: look here before writing a widget or helper.
import { execFileSync } from 'node:child_process';
import { readFileSync } from 'node:fs';

const EXPORT = /^export (?:default )?(?:abstract )?(?:async )?(?:class|function|const) (\w+)/;

const files = execFileSync('git', ['ls-files', '-co', '--exclude-standard', '--', ...process.argv.slice(2)])
  .toString()
  .split('\n')
  .filter((file) => /\.tsx?$/.test(file) && !/\.(test|sample)\.tsx?$/.test(file));

for (const file of files) {
  const lines = readFileSync(file, 'utf8').split('\n');
  const found = lines.flatMap((line, i) => {
    const name = EXPORT.exec(line)?.[1];
    return name ? [`  ${name}: ${describe(lines, i)}`] : [];
  });
  if (found.length > 0) console.log([file, ...found].join('\n'));
}

/** The first sentence of the comment that ends above a line, decorators left out. */
function describe(lines, at) {
  let end = at;
  while (lines[end - 1]?.startsWith('@')) end--;
  if (!lines[end - 1]?.endsWith('*/')) return '';
  const start = lines.findLastIndex((line, i) => i < end && line.startsWith('/**'));
  const text = lines.slice(start, end).map((line) => line.replace(/^\s*\/?\*+\/?|\*\/$/g, '').trim());
  return text
    .join(' ')
    .trim()
    .split(/(?<=\.) /)[0];
}
