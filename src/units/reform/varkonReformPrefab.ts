import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { JumpManager } from '@/player/JumpManager';
import { UnlockManager } from '@/player/UnlockManager';
import { cardHelper } from '@/units/data/cardHelper';
import '@/player/userData';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import type { ListedUnit } from '../hub/varkonItem';
import { hear, UNCHANGED, unitToShow } from '../unitNews';
import type { varkonReformSkillPrePrefab } from './varkonReformSkillPrePrefab';
import type { varkonReformSkillUpPrePrefab } from './varkonReformSkillUpPrePrefab';

const HUB = 'mainScene/prefabs/varkonPrefab/';
const [ACADEMY, LAB] = [248, 65];
/** Where each type of reform stands. */
const PANELS = { _img_msg_attr: 2, _img_msg_info: 1, _img_msg_skill: 3 };

type Part = Diza & { setData(idAlias: string, type?: number): void };

/** How a unit profits from what the player has learnt in the reform lab and in the academy. */
@component('varkonReformPrefab')
export class varkonReformPrefab extends Diza {
  private unit: ListedUnit | null = null;
  private parts: { view: Part; type?: number }[] = [];

  start(): void {
    hear(EventKeyEnum.VARKONUPDATE, this, {
      updateHeroData: () => this.setData(UNCHANGED),
      updateReformSkill: () => this.updateUI(),
    });
    this.build();
    this.updateUI();
  }

  onDestroy(): void {
    cardHelper.setVarkonCleanReformRecord();
  }

  setData(idAlias: string): void {
    this.unit = unitToShow(idAlias, this.unit);
    this.updateUI();
  }

  private build(): void {
    for (const [place, type] of Object.entries(PANELS)) this.load('varkonReformItem', this.$ui[place], type);
    const { _img_msg_military } = this.$ui;
    _img_msg_military.active = UnlockManager.getInstance().isUnlockByCfgId(ACADEMY);
    if (_img_msg_military.active) this.load('varkonReformMilitaryItem', _img_msg_military);
  }

  private load(name: string, place: Node, type?: number): void {
    Invoke.Loader.loadPrefab(HUB + name, place, (node) => {
      const part = { view: node.getComponent<Part>(name)!, type };
      this.parts.push(part);
      if (this.unit) part.view.setData(this.unit.idAlias, type);
    });
  }

  updateUI(): void {
    if (!this.unit || !this.isStarted) return;
    this.$ui._btn_gotoReform.active = !this.unit.c_isTry;
    for (const { view, type } of this.parts) view.setData(this.unit.idAlias, type);
  }

  _onBtn_gotoReformTouchEnd(): void {
    if (Invoke.userData.getUserInfo().guildId) JumpManager.jump(LAB);
    else TooltipText.i18nShow('6_reform_10067');
  }

  _onBtn_skillPreviewTouchEnd(): void {
    openScreen<varkonReformSkillPrePrefab>(`${HUB}varkonReformSkillPrePrefab`, 'Canvas', this.unit?.idAlias);
  }

  _onBtn_upPreviewTouchEnd(): void {
    openScreen<varkonReformSkillUpPrePrefab>(`${HUB}varkonReformSkillUpPrePrefab`, 'Canvas', this.unit?.idAlias);
  }
}
