import { createHash } from 'node:crypto';
import { readdirSync, readFileSync } from 'node:fs';
import { join } from 'node:path';
import type { Plugin } from 'vite';
import type {} from 'vitest/config';

const EXPORTED = /^export (?:const|function|class|interface|type) (\w+)/gm;
const FROM_KIT = /import \{([^}]*)\} from '@kit';/g;

/**
 * Loads the pieces of the kit from their own modules. Prefabs import them all from `@kit`, which would bring every
 * feature that has a piece there along with the smallest screen.
 */
export function directKit(folder: string): Plugin {
  const homes = new Map<string, string>();
  for (const file of readdirSync(folder)) {
    if (file === 'index.ts' || /\.test\./.test(file)) continue;
    for (const [, name] of readFileSync(join(folder, file), 'utf8').matchAll(EXPORTED)) {
      homes.set(name, join(folder, file));
    }
  }
  const places = createHash('md5')
    .update(JSON.stringify([...homes]))
    .digest('hex');
  const direct = (line: string, names: string): string => {
    const pieces = names.split(',').flatMap((name) => name.trim() || []);
    const imports = pieces.map((piece) => {
      const home = homes.get(piece.replace(/^type | as .*/g, '')) ?? '@kit';
      return `import { ${piece} } from '${home}';`;
    });
    // What follows keeps its line.
    return imports.join(' ') + '\n'.repeat(line.split('\n').length - 1);
  };
  return {
    name: 'starhold:direct-kit',
    enforce: 'pre',
    // What was loaded before a piece has moved would look for it in its old place.
    configureVitest: ({ experimental_defineCacheKeyGenerator: cacheKey }) =>
      cacheKey(({ sourceCode }) => (sourceCode.includes("'@kit'") ? places : undefined)),
    transform: (code, id) =>
      code.includes("'@kit'") && !id.includes('node_modules')
        ? { code: code.replace(FROM_KIT, direct), map: null }
        : null,
  };
}
