import { component } from '@/engine';
import { tween } from '@/engine/tween';
import { Diza } from '@/ui/screens/Diza';

declare module '@/engine/core/node' {
  interface Node {
    readonly $huntTipPrefab: huntTipPrefab;
  }
}

const [SMALL, LARGE] = [0.1, 0.8];
const [GROWS, STAYS] = [0.5, 3];

/** A bubble that pops up again and again, for as long as there is something to say. */
@component('huntTipPrefab')
export class huntTipPrefab extends Diza {
  setData(isShow: boolean, textKey: string): void {
    const { _bg, _txt } = this.$ui;
    _txt.$i18nLabel.init(textKey);
    if (_bg.active === isShow) return;
    _bg.active = isShow;
    if (isShow) this.pop();
  }

  private pop(): void {
    const { _bg } = this.$ui;
    if (!_bg.active) return;
    _bg.setScale(SMALL, SMALL, 1);
    const again = () => this.pop();
    tween(_bg).to(GROWS, { scale: LARGE }, { easing: 'backOut' }).delay(STAYS).call(again).start();
  }
}
