import { BattleInfoMgr } from '@/battle/BattleInfoMgr';
import { closeWithBattle } from '@/battle/ui/hud/closeWithBattle';
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { Popup } from '@/ui/screens/Popup';
import { fortOf } from './FortStore';
import { showFortSkill } from './fortSkill';
import './pveFortHelper';
import './pveSoloFortHelper';

/** The skills that help in the run that is being fought. */
@component('pveFASkillList')
export class pveFASkillList extends Popup {
  start(): void {
    const chosen = Object.values(fortOf(BattleInfoMgr.getCurBattleScene())?.getPveFortData().skillMap ?? {});
    const skillIds = chosen.flatMap(({ skillId }) => skillId || []);
    this.$ui._skills.$ScrollViewE.initScrollview(skillIds, 'pveFASkillListItem');
  }
}

/** The same over the battle. */
@component('pveSWSkillList')
export class pveSWSkillList extends pveFASkillList {
  onLoad(): void {
    closeWithBattle(this);
  }
}

@component('pveFASkillListItem')
export class pveFASkillListItem extends DizaView<number> {
  protected show(skillId: number): void {
    showFortSkill(this.$ui, skillId);
  }
}
