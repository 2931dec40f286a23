import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/bag/itemNum';
import { whenOutdated } from '@/net/missed';
import { FullScreen } from '@/ui/screens/FullScreen';
import { hear } from '@/units/unitNews';
import { academy, instructorLevel } from '../academyRecord';
import { positionRow } from '../academyTables';
import { halfPicture } from '../pictures';
import './militaryCollegeSkillStudyItemPrefab';
import './militaryCollegeTrainSkillItem';
import { placesOf, type SkillScene } from './places';

const MANUAL = 10862;
const SCENE: SkillScene = { event: 'study', isMask: true };

/** All that the instructors teach. */
@component('militaryCollegeSkillStudyPrefab')
export class militaryCollegeSkillStudyPrefab extends FullScreen {
  private readonly instructors = Invoke.Config.getRowInfos('militaryCollegeFaction');
  private selected = this.placeOf(academy().curInstructorType);

  private placeOf(instructor?: number): number {
    return Math.max(
      0,
      this.instructors.findIndex(({ id }) => id === instructor),
    );
  }

  /** Begins with another instructor than that of now. */
  setData(instructor: number): void {
    this.selected = this.placeOf(instructor);
    if (this.isStarted) this.select(this.selected);
  }

  start(): void {
    const { _itemNum1 } = this.$ui;
    _itemNum1.$itemNum.setData({ id: MANUAL, bHideBtnAdd: true });
    hear(EventKeyEnum.MILITARY_COLLEGE_SKILL, this, {
      updateSelInstructor: (index: number) => this.select(index),
      updateSkillInfo: () => this.select(this.selected),
    });
    // This hands the next level to an open dialog, too.
    whenOutdated(this, () => this.select(this.selected));
    this.select(this.selected);
  }

  private select(index: number): void {
    this.selected = index;
    const { _tabs, _skills, _img_half, _txt_name, _txt_position } = this.$ui;
    const instructor = this.instructors[index];
    if (!instructor) return;
    const { id, name } = instructor;
    _tabs.$ScrollViewE.setScrollviewDatas(this.instructors, index);
    _skills.$ScrollViewE.setScrollviewDatas(placesOf(id), SCENE);
    Invoke.Loader.loadSpriteFrame(halfPicture(instructor), _img_half.$Sprite);
    _txt_name.$i18nLabel.init(name);
    _txt_position.$i18nLabel.init(positionRow(id, instructorLevel(id))?.name ?? 'academy_notHired');
  }
}
