import { sumBy } from 'es-toolkit';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { asToastPrefab } from '@/player/asToastPrefab';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GrayTool } from '@/ui/effects/GrayTool';
import { Help } from '@/ui/overlays/Help';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Popup } from '@/ui/screens/Popup';
import { academy, instructorLevel } from '../academyRecord';
import { learntAcademySkills, skillRow } from '../academySkills';
import { academySetting, positionRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { getUnlockDaylyTaskArr, isTask } from './dailyTasks';
import './militaryCollegeTaskItemPrefab';

/** The academy's tasks of the day. */
@component('militaryCollegeTaskPrefab')
export class militaryCollegeTaskPrefab extends Popup {
  private list = getUnlockDaylyTaskArr();

  start(): void {
    const { _scrollview, _txt_position, _txt_efficiency } = this.$ui;
    const { curInstructorType = 0 } = academy();
    const position = positionRow(curInstructorType, instructorLevel(curInstructorType))?.name ?? '';
    _txt_position.$i18nLabel.init('6_militaryCollege_10032', [`<LAN>${position}</LAN>`]);
    const efficiency = sumBy([...learntAcademySkills()], (id) => skillRow(id)?.efficiency ?? 0);
    _txt_efficiency.$i18nLabel.init('6_militaryCollege_10033', [`${efficiency}`]);
    _scrollview.$ScrollViewE.initScrollview(this.list, 'militaryCollegeTaskItemPrefab');
    this.showRefresh();
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_DISPATCH, this.updateUI, this);
  }

  @isComponentValid()
  protected updateUI(): void {
    this.list = getUnlockDaylyTaskArr();
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.list);
    this.showRefresh();
  }

  /** Nothing else shows that other tasks are on their way: players would pay again. */
  private showRefresh(): void {
    GrayTool.enableButton(this.$ui._btnRefresh, !militaryCollegeHelper.isRefreshing);
  }

  _onBtnRefreshTouchEnd(): void {
    const waiting = this.list.filter((entry) => isTask(entry) && !entry.finishTime).length;
    const { id, num } = academySetting('militaryCollege_task_refresh');
    const icon = `${Invoke.Config.getRowAttr('item', 'id', id, 'img') ?? ''}`;
    const price = num * Math.max(1, waiting);
    asToastPrefab.show('7_military28', [icon, price], { left: true, icon: [icon] }, () => {
      if (itemInfoPrefab.checkCountShow([{ id, num: price }])) return;
      militaryCollegeHelper.refreshTask({}, () => this.refreshed());
    });
  }

  private refreshed(): void {
    TooltipText.i18nShow('4_wish29');
    ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYDAYILYTASK);
  }

  _onBtnHelpTouchEnd(): void {
    const strText = 'militaryCollege_task_explain_1';
    Help.show({ strTitle: 'summon_help_title', isI18nTitle: true, strText, isI18nText: true });
  }
}
