import { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { isComponentValid } from '@/core/GameDecorator';
import { component } from '@/engine';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { PopupView } from '@/ui/screens/Popup';
import { formationHelper } from '../formationHelper';
import './formationSyncItem';
import type { QueueKey } from './SavedQueueRow';

/** A line-up that can take over a queue. */
export interface SyncTarget {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  bSelect: boolean;
}

/** Copies a queue to the line-ups of the arenas that the player ticks. */
@component('formationSync')
export class formationSync extends PopupView<QueueKey> {
  private readonly targets: SyncTarget[] = [
    { scene: BATTLE_SCENE.PVP_ING, mode: BATTLE_MODE.DEFENSE, bSelect: false },
    { scene: BATTLE_SCENE.PVP_ELITE, mode: BATTLE_MODE.ATTACK, bSelect: false },
  ];

  protected show({ scene }: QueueKey): void {
    this.$ui._labTip.$i18nLabel.init('Arraying_15', [`<color=#ff641f>${formationHelper.getNameMarkup(scene)}</color>`]);
    this.$ui._scrollview.$ScrollViewE.initScrollview(this.targets, 'formationSyncItem');
  }

  _onBtnOkTouchEnd(): void {
    const chosen = this.targets.filter(({ bSelect }) => bSelect);
    if (chosen.length === 0 || !this.data) return;
    const { scene: srcScene, mode: srcMode, index } = this.data;
    const descArr = chosen.map(({ scene, mode }) => ({ descScene: scene, descMode: mode, descIndexArr: [0] }));
    formationHelper.copyBattleData({ srcScene, srcMode, srcIndexArr: [index], descArr }, () => this.copied());
  }

  @isComponentValid()
  private copied(): void {
    TooltipText.i18nShow('Arraying_16');
    this.node.destroy();
  }
}
