import { component } from '@/engine';
import type { AttrMap } from '@/units/data/HeroRecord';
import '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import { bonusLine } from './bonusText';

const TITLES: Record<number, string> = { 1: '6_varkon_10096', 2: '6_varkon_10097' };

/** Says what an activated core adds. */
@component('varkonAwakeActiveSuccPrefab')
export class varkonAwakeActiveSuccPrefab extends ResultView<{ type: number; activationAtt: AttrMap }> {
  protected show({ type, activationAtt }: { type: number; activationAtt: AttrMap }): void {
    this.$ui._labTitle.$i18nLabel.init(TITLES[type] ?? '6_varkon_10098');
    const [bonus] = Object.entries(activationAtt);
    if (bonus) this.$ui._attr.$attrLine.setData(bonusLine(bonus[0], 0, bonus[1]));
  }
}
