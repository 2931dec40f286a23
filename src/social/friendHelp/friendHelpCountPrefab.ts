import { BATTLE_SCENE } from '@/core/BattleGNS';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { friendHelpHeroData } from '@/units/data/friendHelpHeroData';

type Kind = readonly [scene: BATTLE_SCENE, floorType?: number];

const KINDS: readonly Kind[] = [
  ...[1, 2, 3, 4, 5].map((type): Kind => [BATTLE_SCENE.PVE_VIR, type]),
  [BATTLE_SCENE.PVE_PLANE],
  [BATTLE_SCENE.PVE_FORT],
  [BATTLE_SCENE.PVE_THUNDERSPACE],
];

/** In how many battles of each kind friends' units have helped today. */
@component('friendHelpCountPrefab')
export class friendHelpCountPrefab extends Popup {
  start(): void {
    this.$ui._scrollview.$ScrollViewE.initScrollview(KINDS, 'friendHelpCountItemPrefab');
  }

  protected updateUI(): void {
    this.$ui._scrollview.$ScrollViewE.refresh();
  }

  _onBtnTouchEnd(): void {
    this.node.destroy();
  }
}

/** A kind of battles. */
@component('friendHelpCountItemPrefab')
export class friendHelpCountItemPrefab extends DizaView<Kind> {
  protected show([scene, floorType]: Kind): void {
    const { count, limit } = friendHelpHeroData.getBattleCount(scene, floorType);
    this.$ui._desc.$i18nLabel.init(`7_friendHelp_${this.index + 1}`);
    this.$ui._num.$Label.string = `${count}/${limit}`;
  }
}
