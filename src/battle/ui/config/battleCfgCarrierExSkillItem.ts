import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { CurEmbattleMgr } from '@/formation/CurEmbattleMgr';
import { openScreen } from '@/ui/screens/openScreen';
import type { ExSkillRow } from '@/units/data/exSkillRow';
import { showExSkillIcon } from '@/units/ex/exSkillIcon';
import type { varkonExSkillIntroPrefab } from '@/units/ex/varkonExSkillIntroPrefab';
import { hear } from '@/units/unitNews';
import { exSkillSlots } from './SkillSlots';
import { SkillSlotsRow } from './SkillSlotsRow';

declare module '@/units/data/exSkillRow' {
  interface ExSkillRow {
    /** The name of its caster's bust. */
    ex_avatar: string;
    /** A text key: what it is good for. */
    ex_location: string;
  }
}

const FOLDER = 'mainScene/prefabs/varkonExPrefab/';

/** An extra skill that the current queue can take. */
@component('battleCfgCarrierExSkillItem')
export class battleCfgCarrierExSkillItem extends SkillSlotsRow<ExSkillRow, number> {
  protected readonly slots = exSkillSlots;
  protected readonly school = `${FOLDER}varkonExPrefab`;

  protected skillOf = ({ ex_id }: ExSkillRow): number => ex_id;

  onLoad(): void {
    super.onLoad();
    hear(EventKeyEnum.EXSKILLREFRESH, this, { updateExHeroAllAttr: () => this.updateUI() });
  }

  protected show({ ex_id, skill_name, ex_location }: ExSkillRow): void {
    const { _txt_levLb, _txt_heroName, _txt_powerValue, _txt_heroExplain, _img_heroIcon } = this.$ui;
    const level = Invoke.varkonExData.getLevel(ex_id);
    _txt_levLb.active = level !== 0;
    _txt_levLb.$i18nLabel.init('6_exskill_10007', [level]);
    _txt_heroName.$i18nLabel.init(skill_name);
    _txt_heroExplain.$i18nLabel.init(ex_location);
    _txt_powerValue.$Label.string = String(Invoke.varkonExData.getExSkillCombat(ex_id));
    showExSkillIcon(_img_heroIcon.$Sprite, ex_id, 'icon');
    this.showUse(level > 0, CurEmbattleMgr.getQueueIdByExId(ex_id));
  }

  _onBtn_createTouchEnd(): void {
    const { varkonExData } = Invoke;
    const skills = varkonExData.getVarkonExSkillList();
    varkonExData.setVarkonExInfo(skills.findIndex(({ ex_id }) => ex_id === this.data!.ex_id));
    super._onBtn_createTouchEnd();
  }

  _onNodeTouchTouchEnd(): void {
    openScreen<varkonExSkillIntroPrefab>(`${FOLDER}varkonExSkillIntroPrefab`, 'Canvas', this.data);
  }
}
