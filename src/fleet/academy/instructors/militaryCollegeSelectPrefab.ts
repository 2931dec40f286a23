import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { GrayTool } from '@/ui/effects/GrayTool';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { inFront } from '@/ui/screens/inFront';
import { Popup } from '@/ui/screens/Popup';
import { academy, instructorLevel } from '../academyRecord';
import { type InstructorRow, positionRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { halfPicture } from '../pictures';
import './militaryCollegeSelectItemPrefab';

const REDS = [
  Red.MILITARYCOLLEGESTUDY,
  Red.MILITARYCOLLEGESTUDYTRAIN,
  Red.MILITARYCOLLEGESTUDYEXAMINE,
  Red.MILITARYCOLLEGESTUDYSKILL,
  Red.MILITARYCOLLEGESTUDYDAYILYTASK,
];

/** Lets the player hire an instructor, with the president's card if that was used. */
@component('militaryCollegeSelectPrefab')
export class militaryCollegeSelectPrefab extends Popup {
  private readonly rows = Invoke.Config.getRowInfos('militaryCollegeFaction');
  private selected = Math.max(
    0,
    this.rows.findIndex(({ id }) => id === academy().curInstructorType),
  );
  private usesCard = false;

  start(): void {
    // The academy may offer a choice of its own over this one, without the card.
    this.usesCard = militaryCollegeHelper.getUseMilitaryCard();
    militaryCollegeHelper.setUseMilitaryCard(false);
    Invoke.Event.on(EventKeyEnum.MILITARY_COLLEGE_PLAYSEL, inFront(this, this.select), this);
    this.select(this.selected);
  }

  private get instructor(): InstructorRow | undefined {
    return this.rows[this.selected];
  }

  private select(index: number): void {
    this.selected = index;
    const { _scrollview, _img_half, _txt_name, _txt_position, _btnOk } = this.$ui;
    _scrollview.$ScrollViewE.setScrollviewDatas(this.rows, index);
    const { instructor } = this;
    if (!instructor) return;
    const { id, name } = instructor;
    Invoke.Loader.loadSpriteFrame(halfPicture(instructor), _img_half.$Sprite);
    _txt_name.$i18nLabel.init(name);
    // Those who are new begin at the first position.
    _txt_position.$i18nLabel.init(positionRow(id, instructorLevel(id) || 1)?.name ?? '');
    GrayTool.grayNode(_btnOk, id === academy().curInstructorType);
  }

  _onBtnOkTouchEnd(): void {
    const { instructor } = this;
    if (!instructor) return;
    const name = `<LAN>${instructor.name}</LAN>`;
    if (instructor.id === academy().curInstructorType) {
      TooltipText.i18nShow('academy_serving', [name]);
      return;
    }
    const { useCollegePresidentCard, selectInstructor } = militaryCollegeHelper;
    const hire = this.usesCard ? useCollegePresidentCard : selectInstructor;
    hire({ type: instructor.id }, () => this.hired(name));
  }

  private hired(name: string): void {
    TooltipText.i18nShow('academy_hired', [name]);
    Invoke.Event.emit(EventKeyEnum.MILITARY_COLLEGE_SELECTINST);
    for (const red of REDS) ReminderProxy.changeValue(red);
    this.close();
  }

  @isComponentValid()
  private close(): void {
    this.node.destroy();
  }
}
