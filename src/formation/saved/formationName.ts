import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import { formationHelper } from '../formationHelper';

interface Naming {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  cbSucc?(name: string): void;
}

/** Gives a preset a name of the player's own. */
@component('formationName')
export class formationName extends PopupView<Naming> {
  /** Another drawing would take away what has been typed. */
  protected readonly showsOnlyData = true;

  protected show({ scene }: Naming): void {
    this.$ui._editName.$EditBox.string = formationHelper.getConstSceneName(scene).constName;
  }

  _onBtnSaveTouchEnd(): void {
    const name = this.$ui._editName.$EditBox.string.trim();
    if (!name || !this.data) return;
    const { scene, mode, cbSucc } = this.data;
    formationHelper.setBattleName({ scene, mode, name }, () => {
      cbSucc?.(name);
      this.node.destroy();
    });
  }
}
