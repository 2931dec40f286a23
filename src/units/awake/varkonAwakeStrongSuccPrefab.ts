import { component } from '@/engine';
import '@/player/attrLine';
import { ResultView } from '@/ui/screens/ResultView';
import { bonusLine } from './bonusText';
import type { CoreState } from './varkonAwakeEqpActInfoPrefab';

/** Says what a core has gained with its levels. */
@component('varkonAwakeStrongSuccPrefab')
export class varkonAwakeStrongSuccPrefab extends ResultView<CoreState> {
  private after!: CoreState;

  setData(before: CoreState, after: unknown): void {
    this.after = after as CoreState;
    super.setData(before);
  }

  protected show({ strongLevel, gradeAtt }: CoreState): void {
    const { _txt_before, _txt_after, _attr } = this.$ui;
    _txt_before.$Label.string = `Lv.${strongLevel}`;
    _txt_after.$Label.string = `Lv.${this.after.strongLevel}`;
    const [name, value] = Object.entries(gradeAtt)[0] ?? ['', 0];
    _attr.active = name !== '';
    if (name) _attr.$attrLine.setData(bonusLine(name, value, this.after.gradeAtt[name] ?? 0));
  }
}
