import { EventKeyEnum } from '@/core/EventKeyEnum';
import { plainText } from '@/core/markup';
import { Invoke } from '@/core/services';
import { component, TOGGLED } from '@/engine';
import type { guildReformLabSkillLvPrefab } from '@/guild/reform_lab/guildReformLabSkillLvPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import type { ReformRow } from '@/units/bonuses/refit';
import { cardHelper } from '@/units/data/cardHelper';
import { hear, tellUnits } from '../unitNews';
import { varkonReformSkillItem } from './varkonReformSkillItem';

const TABS = [1, 2, 3, 4];
const [CATEGORIES, TIERED] = [1, 2];

/** The groups of one type of reform, of which a unit carries one. */
@component('varkonReformSkillPrefab')
export class varkonReformSkillPrefab extends Popup {
  private type = 1;
  private idAlias = '';
  /** Attack, defence or support; 0 for all. */
  private filter = 0;
  private rows: readonly ReformRow[] = [];

  setData(type: number, idAlias: string): void {
    [this.type, this.idAlias] = [type, idAlias];
    if (this.isStarted) this.updateUI();
  }

  start(): void {
    this.$ui._toggle1.$Toggle.isChecked = true;
    for (const tab of TABS) {
      this.$ui[`_toggle${tab}`].on(TOGGLED, () => {
        this.filter = tab - 1;
        cardHelper.setVarkonReformSelect(0);
        this.rows = [];
        this.updateUI();
        this.$ui._scrollview.$ScrollViewE.refreshScrollview();
      });
    }
    hear(EventKeyEnum.VARKONREFORMUPDATE, this, { updateReformSkill: () => this.updateUI() });
    this.updateUI();
  }

  onDestroy(): void {
    cardHelper.setVarkonReformSelect(0);
  }

  /** The group that the unit carries. */
  private get carried(): number | undefined {
    return Invoke.heroData.getDataByIdAlias(this.idAlias, true)?.reformMap?.[this.type]?.groupId;
  }

  private get row(): ReformRow | undefined {
    return this.rows[cardHelper.getVarkonReformSelect()];
  }

  /** What is learnt moves to the front of the list, and stays chosen. */
  private renewRows(): void {
    const chosen = this.row?.group;
    this.rows = cardHelper.GetHeroReformSkill(this.filter, this.type, false, true);
    const place = this.rows.findIndex(({ group }) => group === chosen);
    if (place >= 0) cardHelper.setVarkonReformSelect(place);
  }

  protected updateUI(): void {
    this.renewRows();
    for (const tab of TABS.slice(1)) this.$ui[`_toggle${tab}`].active = this.type === CATEGORIES;
    const first = this.type === TIERED ? 10_052 : 10_018;
    for (const [i, name] of ['_txt_skillAtk', '_txt_skillDef', '_txt_skillSup'].entries()) {
      this.$ui[name].$i18nLabel.init(`6_reform_${first + i}`);
    }
    this.$ui._scrollview.$ScrollViewE.setScrollviewDatas(this.rows, this.carried);
    this.showDetails();
  }

  private showDetails(): void {
    const { row } = this;
    const { _details, _node_skill, _txt_name, _txt_level, _txt_des, _btn_carry } = this.$ui;
    _details.active = row !== undefined;
    if (!row) return;
    _node_skill.getComponent(varkonReformSkillItem)!.setData(row, -1);
    _txt_name.$i18nLabel.init(row.name);
    _txt_level.$i18nLabel.init('6_reform_10016', [row.lev]);
    _txt_des.$i18nLabel.string = () => plainText(Invoke.i18n._getLabel(row.desc));
    const isLearnt = Boolean(Invoke.userData.getUserInfo().reformData?.[row.group]?.level);
    _btn_carry.active = isLearnt && row.group !== this.carried;
  }

  _onBtn_carryTouchEnd(): void {
    const { row, idAlias: heroAliasId, type: reformType } = this;
    if (!row) return;
    cardHelper.setHeroReform({ heroAliasId, groupId: row.group, reformType }, () => {
      if (this.isValid) this.updateUI();
      tellUnits('updateReformSkill');
      tellUnits('refreshReminderBtnReform');
    });
  }

  _onBtn_upLevTouchEnd(): void {
    openScreen<guildReformLabSkillLvPrefab>(
      '/mainScene/prefabs/guildPrefab/guildReformLabSkillLvPrefab',
      'Canvas',
      this.row!,
    );
  }
}
