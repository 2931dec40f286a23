import { component } from '@/engine';
import { stopTweens, tween } from '@/engine/tween';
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
    stopTweens(_bg);
    if (!isShow) return;
    const small = { scaleX: SMALL, scaleY: SMALL };
    tween(_bg).set(small).to(GROWS, { scale: LARGE }, 'backOut').delay(STAYS).forever().start();
  }
}
