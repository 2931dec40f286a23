import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { ofPlayer } from '@/net/loginData';
import { onUserChange } from '@/player/onUserChange';
import { FullScreen } from '@/ui/screens/FullScreen';
import { fortOf, KIND } from './FortStore';
import { floorsOf } from './fortFloors';

/** The floors of the fort whose battles are fought in a scene. */
@component('pveFortressAssaultPrefab')
@ofPlayer
export class pveFortressAssaultPrefab extends FullScreen {
  /** The floor that the player looks at. */
  static seeFloor = 0;
  private scene = BATTLE_SCENE.PVE_FORT;

  start(): void {
    onUserChange(this, ['level'], this.updateUI);
    this.updateUI();
  }

  setData(scene: BATTLE_SCENE): void {
    this.scene = scene;
    if (this.isStarted) this.updateUI();
  }

  protected updateUI(): void {
    const fort = fortOf(this.scene);
    if (!fort) return;
    const mode = this.scene === BATTLE_SCENE.PVE_SOLO_FORT ? 'solo' : '';
    this.$ui._floors.$ScrollViewE.setScrollviewDatas(floorsOf(fort, KIND), mode);
  }
}
