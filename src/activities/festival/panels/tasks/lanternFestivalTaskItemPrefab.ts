import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { pveMFHurtRewardPrefab } from '@/modes/pve/mobile_fortress/pveMFHurtRewardPrefab';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import type { PointStep } from './qingmingHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $lanternFestivalRewardPrefab: lanternFestivalRewardPrefab;
  }
}

/** What a number of points brings: a tap claims it, or asks the panel to say what it is. The list adds the activity's id. */
@component('lanternFestivalTaskItemPrefab')
export class lanternFestivalTaskItemPrefab extends DizaView<PointStep, number> {
  protected show({ score, isAchieve, isReceived }: PointStep): void {
    const { _red, _ready, _img_tick, _labActive_0 } = this.$ui;
    _red.active = _ready.active = isAchieve;
    _img_tick.active = isReceived;
    _labActive_0.$i18nLabel.init('7_activity63', [score]);
  }

  _onTouchEnd(): void {
    const { isAchieve, isWish, score, heroId } = this.data!;
    if (!isAchieve) Invoke.Event.emit(EventKeyEnum.PVEMF_CLOSE_REWARD, { index: this.index, obj: this.node });
    else if (isWish && !heroId) TooltipText.i18nShow('7_activity96');
    else claim(this.other!, { heroId, score });
  }
}

/** The bubble that says it. */
@component('lanternFestivalRewardPrefab')
export class lanternFestivalRewardPrefab extends pveMFHurtRewardPrefab {}
