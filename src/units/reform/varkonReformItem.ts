import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { cardHelper } from '@/units/data/cardHelper';
import { showReformIcon } from './showReformIcon';
import '@/units/data/heroData';
import { Diza } from '@/ui/screens/Diza';
import { openScreen } from '@/ui/screens/openScreen';
import type { ListedUnit } from '../hub/varkonItem';
import { askToUseUp } from '../star/starUp';
import { tellUnits, unitChanged } from '../unitNews';
import { varkonReformHeroItem } from './varkonReformHeroItem';
import type { varkonReformSkillPrefab } from './varkonReformSkillPrefab';

const LIST = 'mainScene/prefabs/varkonPrefab/varkonReformSkillPrefab';

/** One type of reform on a unit: what opening it takes, and then the group that the unit carries. */
@component('varkonReformItem')
export class varkonReformItem extends Diza {
  private idAlias = '';
  private type = 1;

  setData(idAlias: string, type: number): void {
    [this.idAlias, this.type] = [idAlias, type];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  private get unit(): ListedUnit | null {
    return Invoke.heroData.getDataByIdAlias(this.idAlias, true);
  }

  private updateUI(): void {
    const { unit, type } = this;
    if (!unit) return;
    const { _txt_title, _node_open, _node_closed } = this.$ui;
    const own = unit.reformMap?.[type];
    _txt_title.$i18nLabel.init(`varkonReform_type${type}`);
    _node_open.active = own !== undefined;
    _node_closed.active = own === undefined;
    if (own) this.showGroup(own.groupId ?? 0);
    else this.showOpening(unit);
  }

  private showGroup(group: number): void {
    const { _icon, _txt_name, _txt_level } = this.$ui;
    const row = cardHelper.GetHeroReformSkill(0, this.type, false, true).find((one) => one.group === group);
    _icon.active = _txt_level.active = row !== undefined;
    _txt_name.$i18nLabel.init(row?.name ?? 'varkonReform_choose');
    if (!row) return;
    showReformIcon(_icon.$Sprite, row.icon);
    _txt_level.$i18nLabel.init('6_reform_10016', [row.lev]);
  }

  private showOpening(unit: ListedUnit): void {
    const { _slot, _btn_open, _txt_lock } = this.$ui;
    const opening = cardHelper.reformOpening(unit, this.type);
    const canOpen = Boolean(opening?.isReached) && !unit.c_isTry;
    _slot.active = canOpen;
    _btn_open.active = false;
    _txt_lock.active = !canOpen;
    if (opening && canOpen) {
      const chosen = (hasMaterials: boolean): void => {
        _btn_open.active = hasMaterials;
      };
      const { kind, expend } = opening;
      _slot
        .getComponent(varkonReformHeroItem)!
        .setData({ kind, expend, type: this.type, idAlias: unit.idAlias, chosen });
    } else if (unit.c_isTry) _txt_lock.$i18nLabel.init('varkon_isTrial');
    else if (opening) _txt_lock.$i18nLabel.init(`varkonReform_${opening.by}`, [opening.value]);
    else _txt_lock.$i18nLabel.init('varkonReform_none');
  }

  _onBtn_openTouchEnd(): void {
    const { idAlias: heroAliasId, type: reformType } = this;
    const costs = cardHelper.getVarkonReformRecord(reformType);
    askToUseUp(costs, () =>
      cardHelper.openHeroReform({ heroAliasId, reformType, costs }, () => {
        cardHelper.setVarkonReformRecord(reformType, []);
        if (this.isValid) this.updateUI();
        unitChanged(heroAliasId);
        tellUnits('refreshReminderBtnReform');
      }),
    );
  }

  _onNode_openTouchEnd(): void {
    if (!this.unit?.c_isTry) openScreen<varkonReformSkillPrefab>(LIST, 'Canvas', this.type, this.idAlias);
  }
}
