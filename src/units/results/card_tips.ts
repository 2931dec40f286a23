import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { HeroRecord } from '../data/HeroRecord';

/** A unit can't gain levels before it has a star, or the player a shared sync level. */
interface LevelTip {
  type: 1 | 2;
  /** That star or level. */
  num: number;
  info?: { heroInfo?: HeroRecord };
}

const STAR = 1;

/** Says what keeps a unit from its next level, and leads there. */
@component('card_tips')
export class card_tips extends DizaView<LevelTip> {
  protected show({ type, num }: LevelTip): void {
    this.$ui._labTip.$i18nLabel.init(type === STAR ? '2_10092' : '2_10093', [num]);
  }

  _onBtnJumpTouchEnd(): void {
    const { type, info } = this.data!;
    if (type === STAR) {
      if (!info?.heroInfo) return;
      Invoke.Event.emit(EventKeyEnum.HERO_GOTO_UPSTAR);
    } else openScreen('mainScene/prefabs/syncDataPrefab/syncDataPrefab', 'TopFullScreen');
    this.node.destroy();
  }

  _onBtnCancelTouchEnd(): void {
    this.node.destroy();
  }

  _onBtnCloseTouchEnd(): void {
    this.node.destroy();
  }
}
