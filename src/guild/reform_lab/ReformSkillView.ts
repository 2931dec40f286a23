import { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import type { ReformRow } from '@/units/bonuses/refit';
import { showReformIcon } from '@/units/reform/showReformIcon';
import type { guildReformLabSkillLvPrefab } from './guildReformLabSkillLvPrefab';

const DETAILS = '/mainScene/prefabs/guildPrefab/guildReformLabSkillLvPrefab';

/** The base of the cells that show a group of reform skills; a tap leads to its next level. */
export abstract class ReformSkillView extends DizaView<ReformRow> {
  /** At level 0 the group is still to be learnt. */
  protected showSkill({ icon, name }: ReformRow, level: number): void {
    const { _icon, _name, _level, _mask } = this.$ui;
    showReformIcon(_icon.$Sprite, icon);
    _name.$i18nLabel.init(name);
    _level.$i18nLabel.init('6_reform_10016', [level]);
    _mask.active = level === 0;
  }

  _onTouchEnd(): void {
    if (this.data) openScreen<guildReformLabSkillLvPrefab>(DETAILS, 'Canvas', this.data);
  }
}
