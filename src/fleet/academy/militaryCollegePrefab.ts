import { getItems } from '@/bag/getItems';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { component } from '@/engine';
import '@/bag/itemNum';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { askUntilKnown } from '@/ui/askUntilKnown';
import { Confirm } from '@/ui/overlays/Confirm';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { academy, instructorLevel, StudyType } from './academyRecord';
import { academySetting, instructorRow, positionRow } from './academyTables';
import { militaryCollegeHelper } from './militaryCollegeHelper';
import { FOLDER, halfPicture } from './pictures';
import { isStudying, studyTimeLeft } from './studies';

/** The items that the academy pays in and for. */
const [BADGE, MANUAL] = [10861, 10862];
/** The instructor with whom everybody begins. */
const FIRST = 1;

/** The academy: the instructor, the study that runs, and the ways to all that can be done there. */
@component('militaryCollegePrefab')
export class militaryCollegePrefab extends FullScreen {
  start(): void {
    const { Event } = Invoke;
    Event.on(EventKeyEnum.MILITARY_COLLEGE_STUDY, this.chkMilitaryStudying, this);
    Event.on(EventKeyEnum.MILITARY_COLLEGE_EXAMINE, this.showInstructor, this);
    Event.on(EventKeyEnum.MILITARY_COLLEGE_SELECTINST, this.updateUI, this);
    this.$ui._itemNum1.$itemNum.setData({ id: BADGE, bHideBtnAdd: true });
    this.$ui._itemNum2.$itemNum.setData({ id: MANUAL, bHideBtnAdd: true });
    this.showReds();
    this.updateUI();
    askUntilKnown(this, (answered) => militaryCollegeHelper.enter({}, () => answered() && this.updateUI()));
  }

  private showReds(): void {
    const { _study, _btnGet, _btnTrain, _btnExamine, _btnSkill, _btnTask, _btnGift } = this.$ui;
    _study.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDY);
    _btnGet.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYRECEIVE);
    _btnTrain.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYTRAIN);
    _btnExamine.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYEXAMINE);
    _btnSkill.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYSKILL);
    _btnTask.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYDAYILYTASK);
    _btnGift.$Reminder.refreshReminder(Red.MILITARYCOLLEGESTUDYDAYILYSPECIAL);
  }

  @isComponentValid()
  protected updateUI(): void {
    this.showInstructor();
    this.chkMilitaryStudying();
    this.chkMilitarySelecting();
  }

  private showInstructor(): void {
    const { _img_half, _txt_name, _txt_position, _txt_none, _txt_select } = this.$ui;
    const { curInstructorType = 0 } = academy();
    const row = instructorRow(curInstructorType);
    _img_half.active = _txt_name.active = _txt_position.active = row !== null;
    _txt_none.active = !row;
    _txt_select.$i18nLabel.init(row ? 'academy_change' : 'academy_hire');
    if (!row) return;
    Invoke.Loader.loadSpriteFrame(halfPicture(row), _img_half.$Sprite);
    _txt_name.$i18nLabel.init(row.name);
    _txt_position.$i18nLabel.init(positionRow(curInstructorType, instructorLevel(curInstructorType))?.name ?? '');
  }

  // ---- The study

  chkMilitaryStudying(): void {
    const { type = StudyType.none, receive = false } = academy().studyMap?.dailyStudy ?? {};
    const isIdle = type === StudyType.none || receive;
    this.$ui._study.active = isIdle;
    this.$ui._node_study.active = !isIdle;
    this.unschedule(this.updateStudyTime);
    if (isIdle) return;
    this.updateStudyTime();
    if (isStudying()) this.schedule(this.updateStudyTime, 1);
  }

  updateStudyTime(): void {
    const left = studyTimeLeft() ?? 0;
    const { _txt_studyTime, _pro_bar, _btnGet } = this.$ui;
    const isDone = left <= 0;
    _btnGet.active = isDone;
    _pro_bar.$ProgressBar.progress = isDone ? 1 : 1 - left / (1000 * academySetting('militaryCollege_deduce_time'));
    if (!isDone) _txt_studyTime.$i18nLabel.init('6_militaryCollege_10012', [TimeTool.getStrHHmmss(left)]);
    else {
      _txt_studyTime.$i18nLabel.init('6_militaryCollege_10013');
      this.unschedule(this.updateStudyTime);
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYRECEIVE);
    }
  }

  _onBtnGetTouchEnd(): void {
    militaryCollegeHelper.dailyStudyReceive({}, ({ result }) => {
      getItems.show({ getItemList: result?.rewardArr });
      ReminderProxy.changeValue(Red.MILITARYCOLLEGESTUDYRECEIVE);
      this.updateUI();
    });
  }

  // ---- Another instructor

  private get selectTimeLeft(): number {
    const { curInstructorTypeLastTime: since } = academy();
    const wait = 1000 * academySetting('militaryCollege_faction_time');
    return since ? since + wait - Invoke.userData.getServerTime() : 0;
  }

  chkMilitarySelecting(): void {
    this.unschedule(this.updateSelectTime);
    this.updateSelectTime();
    if (this.selectTimeLeft > 0) this.schedule(this.updateSelectTime, 1);
  }

  updateSelectTime(): void {
    const { selectTimeLeft } = this;
    const { _txt_selectTime } = this.$ui;
    _txt_selectTime.active = selectTimeLeft > 0;
    if (selectTimeLeft > 0) {
      _txt_selectTime.$i18nLabel.init('6_militaryCollege_10050', [TimeTool.getStrHHmmss(selectTimeLeft)]);
    } else this.unschedule(this.updateSelectTime);
  }

  _onSelectTouchEnd(): void {
    const { taskIncId, curInstructorType } = academy();
    const isFirstOnTheWay =
      curInstructorType === FIRST && instructorLevel(FIRST) < militaryCollegeHelper.getInstructorMaxLevel(FIRST);
    if (!taskIncId) return;
    if (!curInstructorType) this.openSelection();
    else if (isFirstOnTheWay) TooltipText.i18nShow('militaryCollege_tips_3');
    else if (this.selectTimeLeft > 0) TooltipText.i18nShow('militaryCollege_tips_8');
    else {
      Confirm.show({
        isModalTop: true,
        strTip: '6_militaryCollege_10048',
        strTipParams: [`${Math.floor(academySetting('militaryCollege_faction_time') / 3600)}`],
        strBtnR: '6_militaryCollege_10049',
        cbClickR: () => this.openSelection(),
      });
    }
  }

  private openSelection(): void {
    openWanted(`${FOLDER}militaryCollegeSelectPrefab`, 'Canvas');
  }

  // ---- The other pages

  /** All but the choice need an instructor. */
  private openPage(name: string, mode: 'Canvas' | 'TopFullScreen' = 'Canvas'): void {
    if (academy().curInstructorType) openWanted(FOLDER + name, mode);
    else this.openSelection();
  }

  _onStudyTouchEnd(): void {
    this.openPage('militaryCollegeStudyPrefab');
  }

  _onBtnTrainTouchEnd(): void {
    this.openPage('militaryCollegeTrainPrefab');
  }

  _onBtnTaskTouchEnd(): void {
    this.openPage('militaryCollegeTaskPrefab');
  }

  _onBtnSkillTouchEnd(): void {
    this.openPage('militaryCollegeSkillStudyPrefab', 'TopFullScreen');
  }

  _onBtnExamineTouchEnd(): void {
    this.openPage('militaryCollegeExaminePrefab');
  }

  _onBtnShopTouchEnd(): void {
    openWanted(`${FOLDER}militaryCollegeShopPrefab`, 'Canvas');
  }

  _onBtnGiftTouchEnd(): void {
    openWanted(`${FOLDER}militaryCollegeGiftPrefab`, 'Canvas');
  }
}
