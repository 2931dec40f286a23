/*
 * Shows the result for a group that was completed or has risen, with its skill, level and bonus.
 * The star decides what appears: 0 stands for the completion, anything above for a rise.
 */
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import { UIHelper } from '@/ui/UIHelper';
import { collectHelper } from '../collectHelper';
import { groupRow } from '../collectTables';

interface RisenGroup {
  group: number;
  star: number;
}

/** A group was completed, or gives more than before. */
@component('collectCPUpStarSucc')
export class collectCPUpStarSucc extends ResultView<RisenGroup> {
  start(): void {
    super.start();
    UIHelper.showStarUpSuccAni(this);
  }

  protected show({ group, star }: RisenGroup): void {
    const { _labGroup, _icon, _labSkill, _labOld, _imgNext, _labNew, _labBonus } = this.$ui;
    const { name = '', img = '', skill_name = '' } = groupRow(group) ?? {};
    _labGroup.$i18nLabel.init(star ? '5_collect_37' : '5_collect_36', [`<LAN>${name}</LAN>`]);
    Invoke.Loader.loadSpriteFrame(`mainScene/img/collect/cpSkill/${img}`, _icon.$Sprite);
    _labSkill.$i18nLabel.init(skill_name);
    // Star 3 shows Lv 2, _imgNext and Lv 3; star 1 shows Lv 1 alone, as there is no level before
    // it to compare; star 0 shows no level.
    _labOld.active = _imgNext.active = star > 1;
    _labNew.active = star > 0;
    _labOld.$Label.string = `Lv ${star - 1}`;
    _labNew.$Label.string = `Lv ${star}`;
    const { key, params } = collectHelper.getCPStarDesc(group, star);
    _labBonus.$i18nLabel.init(key, params);
  }
}
