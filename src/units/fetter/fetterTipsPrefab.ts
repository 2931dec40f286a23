import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/attrLine';
import { Popup } from '@/ui/screens/Popup';
import { getFetterAdded } from '../bonuses/fetters';

const SHOWN = ['hp_max', 'atk', 'def', 'speed'];

/** What the bonds add to every unit. */
@component('fetterTipsPrefab')
export class fetterTipsPrefab extends Popup {
  start(): void {
    this.updateUI();
  }

  updateUI(): void {
    const added = getFetterAdded();
    for (const [i, name] of SHOWN.entries()) {
      const value = added[Invoke.PropertyMgr.toUpperCase(name)] ?? 0;
      this.$ui[`_attr${i + 1}`].$attrLine.setData({ name, value, sign: '+' });
    }
  }
}
