import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { AttrMap } from '@/units/data/HeroRecord';
import { wholeAmount } from './PropertyMgr';

declare module '@/engine/core/node' {
  interface Node {
    readonly $attrLine: attrLine;
  }
}

export interface AttrLineData {
  /** The attribute, as the tables name it. */
  name: string;
  value: number;
  /** What becomes of it, with `showsGain` also how much more that is. */
  next?: number;
  showsGain?: boolean;
  /** Stands before the values. */
  sign?: string;
  /** It was summed up, as those of a whole unit. */
  isSum?: boolean;
  /** Where the attribute has another name than its own, and the form of another one. */
  label?: string;
  format?: string;
}

/** One attribute with its picture, its name and its value; the kit has it as `AttrLine`. */
@component('attrLine')
export class attrLine extends DizaView<AttrLineData> {
  protected show({ name, value, next, showsGain, sign = '', isSum, label, format = name }: AttrLineData): void {
    const { _carrier_proPic, _carrier_proName, _carrier_proValue, _carrier_proValueUp, _carrier_proArrow } = this.$ui;
    const { PropertyMgr } = Invoke;
    const wordsFor = (amount: number): string =>
      isSum
        ? PropertyMgr.getDatasByAttrRate_pro(format, amount)
        : PropertyMgr.getDatasByAttrRate(format, wholeAmount(amount));
    const inWords = (amount: number): string => sign + wordsFor(amount);
    showAttribute(name, _carrier_proPic);
    _carrier_proName.$i18nLabel.string = label ?? PropertyMgr.getPropertyText(name);
    _carrier_proValue.$Label.string = inWords(value);
    // Only lines that can grow have the last two.
    if (!_carrier_proValueUp) return;
    _carrier_proValueUp.active = _carrier_proArrow.active = next !== undefined;
    if (next === undefined) return;
    _carrier_proValueUp.$Label.string =
      inWords(next) + (showsGain ? ` (+${inWords(wholeAmount(next) - wholeAmount(value))})` : '');
  }
}

/** Shows an attribute's picture, and its name where that has a place. */
export function showAttribute(key: string, icon: Node, name?: Node): void {
  const { Loader, PropertyMgr } = Invoke;
  Loader.loadSpriteFrame(PropertyMgr.getPropertyIcon(key), icon.$Sprite);
  name?.$i18nLabel.init(PropertyMgr.getPropertyText(key));
}

/** Fills lines with the attributes of a map, in the order of `names`; lines that are left over disappear. */
export function showAttrs(
  lines: readonly Node[],
  names: readonly string[],
  now: Readonly<AttrMap>,
  { next, ...more }: { next?: Readonly<AttrMap> } & Pick<AttrLineData, 'sign' | 'isSum'> = {},
): void {
  const shown = names.filter((name) => typeof now[name] === 'number');
  for (const [i, line] of lines.entries()) {
    const name = shown[i];
    line.active = name !== undefined;
    if (name) line.$attrLine.setData({ name, value: now[name], next: next && (next[name] ?? 0), ...more });
  }
}
