import type { Node } from '@/engine';
import type { RankEntry } from './rankList';

/** The texts of a ranking that a mode hands to the shared screen. */
export interface RankI18nMap {
  /** The text key of what is counted; some keys stand for a form of their own. */
  scoreName?: string;
  /** The text key of the rules, if there are any to read. */
  helpText?: string;
}

type Values = Partial<Pick<RankEntry, 'integral' | 'integral2'>>;
type Words = readonly [key: string, params: readonly (number | string)[]];

const USUAL = '5_rankSingle1';
const STAGES = 30;

/** Scores that are more than a figure. */
const FORMS: Record<string, (values: Values) => Words> = {
  cracks_21({ integral = 0 }) {
    // Nobody has reached a chapter before its first stage.
    const chapter = Math.max(1, Math.ceil(Number(integral) / STAGES));
    return ['cracks_22', [chapter, Number(integral) - STAGES * (chapter - 1)]];
  },
  Virtual_7: ({ integral = 0 }) => ['Virtual_7', [integral]],
  '4_wish111': ({ integral = 0, integral2 = 0 }) => ['4_wish111', [integral, integral2]],
  '7_thunder28': ({ integral = 0, integral2 = 0 }) => ['7_thunder28', [integral, integral2]],
};
/** These name what they count themselves. */
const NAMED = ['Virtual_7', '4_wish111', '7_thunder28'];

/** Writes a score and what it counts. */
export function showSingleScore(
  name: Node,
  score: Node,
  values: Values,
  texts: RankI18nMap = { scoreName: USUAL },
): void {
  const { scoreName = '' } = texts;
  const [key, params] = FORMS[scoreName]?.(values) ?? [`${values.integral ?? 0}`, []];
  name.active = !NAMED.includes(scoreName);
  if (scoreName) name.$i18nLabel.init(scoreName);
  score.$i18nLabel.init(key, [...params]);
}
