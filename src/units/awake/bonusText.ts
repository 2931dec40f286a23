import { i18nMgr } from '@/core/i18nMgr';
import { Invoke } from '@/core/services';
import type { AttrLineData } from '@/player/attrLine';
import type { AttrMap } from '@/units/data/HeroRecord';
import '@/player/PropertyMgr';

/** Growth has names of its own, and the form of the percentage that it is. */
const GROWTH: Record<string, Pick<AttrLineData, 'label' | 'format'>> = {
  hpGrow: { label: '6_varkon_10087', format: 'hp_max_per' },
  atkGrow: { label: '6_varkon_10088', format: 'atk_per' },
};

/** What a line says about a bonus of one attribute, with `next` also what becomes of it. */
export const bonusLine = (name: string, value: number, next?: number): AttrLineData => ({
  name,
  value,
  next,
  ...GROWTH[name],
});

/** A bonus of one attribute in words. */
export function bonusText(bonus: Readonly<AttrMap>): string {
  const [entry] = Object.entries(bonus);
  if (!entry) return '';
  const { name, value, label, format = name } = bonusLine(...entry);
  return `${i18nMgr._getLabel(label ?? name)} +${Invoke.PropertyMgr.getDatasByAttrRate(format, value)}`;
}
