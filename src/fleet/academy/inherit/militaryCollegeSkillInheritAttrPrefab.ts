import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/units/data/heroData';
import '@/player/PropertyMgr';
import { Diza } from '@/ui/screens/Diza';
import { type AcademySkillRow, skillPicture } from '../academySkills';
import { type InheritRow, instructorRow } from '../academyTables';
import { militaryCollegeHelper } from '../militaryCollegeHelper';
import { headPicture } from '../pictures';
import './militaryCollegeSkillInheritAttrItem';
import type { InheritedAttr } from './militaryCollegeSkillInheritAttrItem';

export enum InheritPanel {
  /** What the unit has inherited. */
  current = 1,
  /** What it can inherit instead, one at a time. */
  offer,
}

/** A skill that a unit has inherited, or can. */
@component('militaryCollegeSkillInheritAttrPrefab')
export class militaryCollegeSkillInheritAttrPrefab extends Diza {
  private idAlias = '';
  private type = InheritPanel.current;
  private index = 0;

  setData(idAlias: string, type: InheritPanel): void {
    if (idAlias !== this.idAlias) this.index = 0;
    [this.idAlias, this.type] = [idAlias, type];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  /** No later screen shall act on what was chosen here. */
  onDestroy(): void {
    militaryCollegeHelper.setDataByMilitaryInherit(null);
  }

  getTargetIndex(): number {
    return this.index;
  }

  private updateUI(): void {
    const { _btn_bleft, _btn_bright, _content } = this.$ui;
    const offers = this.type === InheritPanel.offer ? militaryCollegeHelper.getDataByRaceInst(this.idAlias) : [];
    _btn_bleft.active = this.index > 0;
    _btn_bright.active = this.index < offers.length - 1;
    const row = this.type === InheritPanel.offer ? offers[this.index] : this.inherited;
    const skill = row && this.getInheritHeroInfo(row);
    if (this.type === InheritPanel.offer) {
      militaryCollegeHelper.setDataByMilitaryInherit(row && skill ? { ...row, mcSkillId: skill.id } : null);
    }
    _content.active = Boolean(skill);
    if (row && skill) this.show(row, skill);
  }

  private get inherited(): InheritRow | null {
    const skillid = Invoke.heroData.getDataByIdAlias(this.idAlias, true)?.inheritSkillId;
    return skillid ? Invoke.Config.getRowInfo('militaryCollegeInherit', 'skillid', skillid, true) : null;
  }

  getInheritHeroInfo({ skillid }: InheritRow): AcademySkillRow | null {
    return Invoke.Config.getRowInfo('militaryCollegeSkill', 'skillid', skillid, true);
  }

  private show({ id, attribute }: InheritRow, skill: AcademySkillRow): void {
    const { _instructor, _head, _skillIcon, _skillTitle, _skillDesc, _attrs } = this.$ui;
    const instructor = instructorRow(id);
    if (instructor) {
      _instructor.$i18nLabel.init(instructor.name);
      Invoke.Loader.loadSpriteFrame(headPicture(instructor), _head.$Sprite);
    }
    Invoke.Loader.loadSpriteFrame(skillPicture(skill), _skillIcon.$Sprite);
    _skillTitle.$i18nLabel.init('6_militaryCollege_10044', [`<LAN>${skill.name}</LAN>`, skill.skill_lev]);
    _skillDesc.$i18nLabel.init(skill.desc);
    const { propertyShowData } = Invoke.PropertyMgr;
    const shown = Object.entries(attribute).filter(([key]) => propertyShowData[key]);
    _attrs.$ScrollViewE.setScrollviewDatas(
      shown.map(([key, value]): InheritedAttr => ({ key, value: Invoke.PropertyMgr.getDatasByAttrRate(key, value) })),
    );
  }

  _onBtn_bleftTouchEnd(): void {
    this.browse(-1);
  }

  _onBtn_brightTouchEnd(): void {
    this.browse(1);
  }

  private browse(step: number): void {
    this.index += step;
    this.updateUI();
  }
}
