import type { ItemAmount } from '@/bag/ItemAmount';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/PropertyMgr';
import { DizaView } from '@/ui/screens/DizaView';
import { conditionsOf, partOf, showAbyssCondition } from './abyssTeams';
import { pveAbyssHelper } from './pveAbyssHelper';

declare module '@/engine/core/node' {
  interface Node {
    readonly $pveAbyssInviteTeamConPrefab: pveAbyssInviteTeamConPrefab;
  }
}

const GROUNDS = 'mainScene/img/pveAbyss/condition';
const [MET, UNMET] = [hex('#2a2926'), hex('#ffffff')];

type Counts = Readonly<Record<number, number>>;

/**
 * A condition of the day's theme, and what it adds: members of the guild, units of a job, units of a race. Its data are
 * their number, or the numbers by job or race.
 */
@component('pveAbyssInviteTeamConPrefab')
export class pveAbyssInviteTeamConPrefab extends DizaView<number | Counts, number> {
  protected show(counted: number | Counts): void {
    const theme = pveAbyssHelper.getThemeConfig(this.other ?? undefined);
    if (!theme) return;
    const { _title, _subtitle } = this.$ui;
    if (typeof counted === 'number') {
      const condition = { reached: counted, needed: theme.condition1 };
      _title.$i18nLabel.init('7_abyss52', [partOf(condition)]);
      this.showMet(condition);
    } else {
      const condition = conditionsOf({ jobs: counted, races: counted }, this.other ?? undefined)[this.index - 1];
      showAbyssCondition(_title, condition.name, partOf(condition));
      this.showMet(condition);
    }
    _subtitle.$i18nLabel.init('7_abyss54');
    if (this.index === 1) this.showAttributes(theme.reward2[0]);
    else this.showItem((this.index === 0 ? theme.reward1 : theme.reward3)[0]);
  }

  private showMet({ reached, needed }: { reached: number; needed: number }): void {
    const isMet = reached >= needed;
    Invoke.Loader.loadSpriteFrame(GROUNDS + (isMet ? '' : '_black'), this.$ui._bg.$Sprite);
    for (const name of ['_title', '_subtitle', '_value']) this.$ui[name].$Label.color = isMet ? MET : UNMET;
  }

  private showItem(item: ItemAmount | undefined): void {
    const { _icon, _value } = this.$ui;
    _icon.active = item !== undefined;
    _value.$Label.string = item ? `${item.num}` : '';
    const img = item && Invoke.Config.getRowAttr('item', 'id', item.id, 'img');
    if (img) Invoke.Loader.loadSpriteFrame(`$bundleRes/public/itemIcon/${img}`, _icon.$Sprite);
  }

  private showAttributes(attributes: Counts | Readonly<Record<string, number>> = {}): void {
    const { _icon, _value, _subtitle } = this.$ui;
    _icon.active = false;
    for (const [key, value] of Object.entries(attributes)) {
      _subtitle.$i18nLabel.init(Invoke.PropertyMgr.getPropertyText(key));
      _value.$Label.string = `+${Invoke.PropertyMgr.getDatasByAttrRate(key, value)}`;
    }
  }
}
