import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { TIER, tierProgress } from './remakeRules';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.REMAKE_UPDATE]: [tier: number];
  }
}

const MARKS = [1, 2, 3, 4];
const EFFECT = 'spine/uiSpine/0056_yxjx';

interface Talent {
  unit: HeroRecord;
  /** From 1 on. */
  tier: number;
  selected: number;
}

/** A tier of talents on a unit's way to be remade. */
@component('varkonReMakeTalentItem')
export class varkonReMakeTalentItem extends DizaView<Talent> {
  protected show({ unit, tier, selected }: Talent): void {
    const { _icon, _bgUnActive, _bgActive, _nodeLevel, _bgAllActive, _txt_level, _img_remkeSelect } = this.$ui;
    const { _bgFrame, _bgBlue, _bgRed } = this.$ui;
    const progress = tierProgress(unit, tier);
    const isActive = (unit.reformLev ?? 0) >= TIER * (tier - 1);
    const isComplete = progress === TIER;
    const icon = `mainScene/img/varkonReMakePrefab/UI_YX_Icon_0${tier}${isComplete ? '' : 'x'}`;
    Invoke.Loader.loadSpriteFrame(icon, _icon.$Sprite);
    _bgUnActive.active = !isActive;
    _bgActive.active = _nodeLevel.active = isActive;
    _bgAllActive.active = _bgRed.active = isComplete;
    _bgBlue.active = !isComplete;
    _bgFrame.$ProgressBar.progress = Math.min(1, 0.25 * progress);
    _txt_level.$Label.string = `+${progress}`;
    for (const mark of MARKS) this.showMark(mark, progress >= mark);
    _img_remkeSelect.active = tier === selected;
  }

  private showMark(mark: number, isShown: boolean): void {
    this.$ui[`_nodeActive${mark}`].active = isShown;
    const { $Skeleton } = this.$ui[`_spine${mark}`];
    if (!isShown || $Skeleton.skeletonData) return;
    Invoke.Loader.loadSpineSkeleton(EFFECT, $Skeleton, () => $Skeleton.setAnimation(0, 'stand', true));
  }

  _onTouchEnd(): void {
    if (this.data) Invoke.Event.emit(EventKeyEnum.REMAKE_UPDATE, this.data.tier);
  }
}
