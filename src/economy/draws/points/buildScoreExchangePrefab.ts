import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { ownedPoints, pointPrice } from './points';

declare module '@/engine/core/node' {
  interface Node {
    readonly $buildScoreExchangePrefab: buildScoreExchangePrefab;
  }
}

const POINT_DRAW = 'mainScene/prefabs/buildPrefab/buildDrawScorePrefab';

/** What draws have earned towards a point draw, for the pool whose id it is given; a tap leads there. */
@component('buildScoreExchangePrefab')
export class buildScoreExchangePrefab extends DizaView<number> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.DRAWCARDCOLLECT1, this.onArrival, this);
    Invoke.Event.on(EventKeyEnum.DRAWWISH, this.updateUI, this);
    Invoke.Event.on(EventKeyEnum.change_userData, this.updateUI, this);
    super.start();
  }

  protected show(): void {
    const { _persent, _scoreAction } = this.$ui;
    const [points, price] = [ownedPoints(), pointPrice()];
    _persent.$Label.string = `${points}/${price}`;
    _scoreAction.active = points >= price;
    if (_scoreAction.active) _scoreAction.$Skeleton.setAnimation(0, 'run', true);
    else _scoreAction.$Skeleton.clearTracks();
  }

  private onArrival(): void {
    const { _scoreAction } = this.$ui;
    _scoreAction.active = true;
    const entry = _scoreAction.$Skeleton.setAnimation(0, 'start', false);
    if (!entry) return;
    entry.onComplete = () => {
      _scoreAction.active = false;
      this.updateUI();
    };
  }

  _onTouchEnd(): void {
    openScreen(POINT_DRAW, 'Canvas');
  }
}
