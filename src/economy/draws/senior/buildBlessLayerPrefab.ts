import { buildHelper } from '@/economy/draws/buildHelper';
import { component } from '@/engine';
import { Diza } from '@/ui/screens/Diza';

/** How full the blessing of the senior pool is, and how many are left. */
@component('buildBlessLayerPrefab')
export class buildBlessLayerPrefab extends Diza {
  initUI(): void {
    const { blessingValue, blessingMax, leftTime } = buildHelper.buildBlessingInfo();
    const { _day, _leftTime } = this.$ui;
    if (leftTime > 0) _day.$i18nLabel.init('5_build5', [blessingValue, blessingMax]);
    else _day.$i18nLabel.init('5_build11', [blessingValue]);
    _leftTime.$i18nLabel.init('summon_bless_remain', [leftTime]);
  }
}
