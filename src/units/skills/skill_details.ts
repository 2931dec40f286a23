import { Invoke } from '@/core/services';
import { component, instantiate, type NodeData } from '@/engine';
import { PopupView } from '@/ui/screens/Popup';
import * as skills from '../data/heroSkills';
import type { skill_affix } from './skill_affix';
import { showSkillIcon } from './skillIcon';

declare module '../data/heroSkills' {
  interface SkillDescRow {
    /** The rounds after which it can be used again. */
    cd?: number | '';
  }
}

/** A skill, and whose it is: a unit at a level and a star, a monster, or nobody's, such as a skill of a piece. */
export interface SkillDetails {
  SkillID: number;
  heroID?: number;
  level?: number;
  star?: number;
  isMonster?: boolean;
  /** The skill's own level, when it is nobody's. */
  skillLv?: number;
}

const PASSIVE = 3;
/** Longer descriptions scroll. */
const HIGHEST = 350;

/** Explains a skill, with the keywords that its description uses. */
@component('skill_details')
export class skill_details extends PopupView<SkillDetails> {
  static readonly settings = ['affixRow'];
  affixRow: NodeData | null = null;

  protected show(details: SkillDetails): void {
    const { SkillID, heroID, isMonster = false } = details;
    const { _icon, _labName, _labType, _labDesc, _labLv, _labUnlock, _imgCd, _labCd } = this.$ui;
    const row = Invoke.Config.getRowInfo('skill_desc', 'id', SkillID);
    const level = levelOf(details);
    showSkillIcon(_icon.$Sprite, SkillID);
    _labName.$i18nLabel.init(row?.name ?? '');
    _labType.$i18nLabel.init(typeOf(details) === PASSIVE ? '2_10049' : '2_10048');
    const { string, params } = skills.getSkillDescI18n(SkillID, level || levelOnceOpen(details));
    _labDesc.$i18nLabel.init(string, params);
    _imgCd.active = Boolean(row?.cd);
    if (row?.cd) _labCd.$i18nLabel.init('skill_cd', [row.cd]);

    const isOfUnit = Boolean(heroID) && !isMonster;
    _labLv.active = isOfUnit && level > 0;
    _labLv.$Label.string = `Lv.${level}`;
    _labUnlock.active = isOfUnit && level < 1;
    if (_labUnlock.active) {
      _labUnlock.$i18nLabel.init('1_hero_skill_2', [skills.getHeroLevUnlockSkill(heroID!, SkillID)]);
    }
    this.showAffixes(row?.affix_id || []);
    this.scheduleOnce(() => this.fit(), 0);
  }

  private showAffixes(ids: readonly number[]): void {
    const { _affixes, _line } = this.$ui;
    _line.active = ids.length > 0;
    _affixes.destroyAllChildren();
    for (const id of ids) {
      const row = instantiate(this.affixRow!);
      row.getComponent<skill_affix>('skill_affix')!.setData(id);
      _affixes.addChild(row);
    }
  }

  /** The texts are as large as they need to be only when they have been laid out. */
  private fit(): void {
    const { _imgCd, _labCd, _scroll, _content, _box, _body } = this.$ui;
    _imgCd.width = Math.abs(_labCd.x) + _labCd.width + 5;
    const spare = Math.max(0, _scroll.height - Math.min(HIGHEST, _content.height));
    _scroll.height -= spare;
    _box.height -= spare;
    _body.y = -spare / 2;
  }
}

function levelOf({ SkillID, heroID, level = 1, star = 2, isMonster, skillLv }: SkillDetails): number {
  if (!heroID) return skillLv || 1;
  return isMonster ? skills.GetMonsterSkillLv(heroID, SkillID) : skills.GetHeroSkillLv(heroID, star, level, SkillID);
}

/** What a closed skill promises is what it brings when it opens. */
const levelOnceOpen = ({ SkillID, heroID, star = 2 }: SkillDetails): number =>
  skills.GetHeroSkillLv(heroID!, star, skills.getHeroLevUnlockSkill(heroID!, SkillID), SkillID);

function typeOf({ SkillID, heroID, isMonster }: SkillDetails): skills.SkillType {
  if (!heroID) return PASSIVE;
  return isMonster ? skills.GetMonsterSkillType(heroID, SkillID) : skills.GetHeroSkillType(heroID, SkillID);
}
