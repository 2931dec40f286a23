/*
 * Compares a robot's present star with the next one: skill, attributes and price. A null cost from
 * `getCostUpStar` means there is no next star, which hides `_bgNext` and leaves the attribute list
 * without a second value. The button hands that cost and `starUp` to `develop`.
 */
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import '@/ui/widgets/starsMaxPrefab';
import { getSkillDescI18n } from '@/units/data/heroSkills';
import { recordOf } from './pibroData';
import { pibroHelper } from './pibroHelper';
import { robotRow, starRow } from './pibroTables';
import { RobotTab } from './RobotTab';
import { attrLines } from './showPibro';

/** Gives a companion robot its next star, which also makes its skill stronger. */
@component('pibroUpStar')
export class pibroUpStar extends RobotTab {
  protected show(): void {
    const { robot } = this;
    const { _starsMaxPrefab, _labSkill, _labNextSkill, _scrollviewAttr, _btnUp, _bgNext } = this.$ui;
    const { id = 0, star = 0 } = recordOf(robot) ?? {};
    const cost = pibroHelper.getCostUpStar(robot);
    this.showPrice(cost);
    _starsMaxPrefab.$starsMaxPrefab.setData({ star, max: robotRow(id)?.star });
    _bgNext.active = cost !== null;
    // The index doubles as the offset to the star: at star 2 the first label reads the row of star
    // 2, the second that of star 3. A missing row counts as skill 0.
    for (const [i, label] of [_labSkill, _labNextSkill].entries()) {
      const { string, params } = getSkillDescI18n(starRow(id, star + i)?.skill ?? 0);
      label.$i18nLabel.init(string, params);
    }
    _btnUp.$Reminder.refreshReminder(Red.PibroUpStar, robot);
    const next = cost ? pibroHelper.getPibroStarAttr(robot, true) : undefined;
    _scrollviewAttr.$ScrollViewE.initScrollview(attrLines(pibroHelper.getPibroStarAttr(robot), next), 'attrLine');
  }

  _onBtnUpTouchEnd(): void {
    this.develop(pibroHelper.getCostUpStar(this.robot), pibroHelper.starUp);
  }
}
