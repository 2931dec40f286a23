/*
 * Sets the stars, skill and attributes of a robot before a raise beside those after it. The caller
 * must pass the old star; the new one is taken as one more, without asking for the robot's present
 * star.
 */
import { showItemPicture } from '@/bag/itemPicture';
import { component } from '@/engine';
import { showAttrs } from '@/player/attrLine';
import '@/ui/widgets/starsMaxPrefab';
import { ResultView } from '@/ui/screens/ResultView';
import { UIHelper } from '@/ui/UIHelper';
import { reinforceHelper } from '../reinforceHelper';
import { robotSkillAt } from './robotSkill';

const SHOWN = ['hp_max', 'atk', 'def'];

interface StarUp {
  reinforceId: number;
  /** The star before. */
  star: number;
}

/** What a new star has brought to a robot. */
@component('reinforceUpStarSucc')
export class reinforceUpStarSucc extends ResultView<StarUp> {
  protected show({ reinforceId, star }: StarUp): void {
    const max = reinforceHelper.getMaxStarById(reinforceId);
    showItemPicture(this.$ui._icon.$Sprite, reinforceId);
    // The nodes are numbered from 1: for star 3, the first pair shows star 3 and the second shows
    // 4.
    for (const i of [0, 1]) {
      this.$ui[`_stars${i + 1}`].$starsMaxPrefab.setData({ star: star + i, max });
      this.$ui[`_skill${i + 1}`].$reinforceSkill.setData(robotSkillAt(reinforceId, star + i));
    }
    const [now, next] = [star, star + 1].map((at) => {
      // A missing row or column counts as 0, so the comparison has a number on both sides.
      const { add_hp = 0, add_atk = 0, add_def = 0 } = reinforceHelper.getReinforceStarRow(reinforceId, at) ?? {};
      return { hp_max: add_hp, atk: add_atk, def: add_def };
    });
    const lines = SHOWN.map((_, i) => this.$ui[`_attr${i}`]);
    showAttrs(lines, SHOWN, now, { next });
    UIHelper.showStarUpSuccAni(this);
  }
}
