import fuzzysort from 'fuzzysort';
import { pinyin } from 'pinyin-pro';

const ACCEPTED = 0.5;

/**
 * The names that match the query, best first. Chinese names are also found by their pinyin and its initials: "wang"
 * and "ww" both find 王伟. An empty query gives the list as it is.
 */
export function retrieval(names: string[], query: string, limit = names.length): string[] {
  if (!query) return names;
  return [...new Set(names)]
    .map((name) => ({ name, score: scoreOf(name, query) }))
    .filter(({ score }) => score >= ACCEPTED)
    .sort((a, b) => b.score - a.score)
    .slice(0, limit)
    .map(({ name }) => name);
}

function scoreOf(name: string, query: string): number {
  const full = pinyin(name, { toneType: 'none', separator: '', v: true });
  const initials = pinyin(name, { pattern: 'first', toneType: 'none', separator: '', v: true });
  return Math.max(ownScore(name, query), similarity(query, full), similarity(query, initials));
}

/** Whatever matches the name as it is written, however weakly, is accepted. */
function ownScore(name: string, query: string): number {
  if (query === ' ' && name.includes(' ')) return 0.51;
  const score = similarity(query, name);
  return score > 0 ? Math.max(score, ACCEPTED) : 0;
}

/** From 0 (no match) to 1 (the same text). */
const similarity = (query: string, text: string): number => fuzzysort.single(query, text)?.score ?? 0;
