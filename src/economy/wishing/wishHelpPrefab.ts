import { Invoke } from '@/core/services';
import { component, hex, rgba } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { PopupView } from '@/ui/screens/Popup';

interface Rate {
  title: string;
  rate: string;
}

/** The rules of a wishing pool, and how likely its prizes are at the player's level. */
@component('wishHelpPrefab')
export class wishHelpPrefab extends PopupView<number> {
  protected show(kind: number): void {
    const level = Invoke.userData.getLevel();
    const { rate_text = '', type_1_rate_num = '' } =
      Invoke.Config.getRowInfos('wishingPro', 'id', kind).find(({ lev: [min, max] }) => min <= level && level <= max) ??
      {};
    const rates = type_1_rate_num.split(',');
    const rows = rate_text ? rate_text.split(',').map((title, i): Rate => ({ title, rate: rates[i] ?? '' })) : [];
    this.$ui._desc.$i18nLabel.init(`wishpool_help_${kind}_desc`);
    this.$ui._titleLayer.$ScrollViewE.initScrollview(rows, 'wishHelpItem');
  }
}

const WHITE = rgba();
const HEADING = hex('#6fe9f5');

/** How likely a kind of prizes is; without a rate it is the heading of those that follow. */
@component('wishHelpItem')
export class wishHelpItem extends DizaView<Rate> {
  protected show({ title, rate }: Rate): void {
    this.$ui._title.$i18nLabel.init(title);
    this.$ui._title.$Label.color = rate ? WHITE : HEADING;
    this.$ui._rate.$Label.string = rate;
    this.$ui._bg.active = this.index % 2 === 0;
  }
}
