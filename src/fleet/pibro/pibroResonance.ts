import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/player/PropertyMgr';
import { PopupView } from '@/ui/screens/Popup';
import { pibroHelper } from './pibroHelper';
import { resonances } from './pibroTables';

const [REACHED, AHEAD, PASSED] = ['#36CC95', '#4B5866', '#FFFFFF'].map((color) => hex(color));

/** What the groups of a robot together bring from each total level on. */
@component('pibroResonance')
export class pibroResonance extends PopupView<{ pibroIdAlias: string }> {
  protected show({ pibroIdAlias }: { pibroIdAlias: string }): void {
    this.$ui._labLev.$i18nLabel.init('1_pibroUp_26', [pibroHelper.getStrongTotalLevel(pibroIdAlias)]);
    const reached = pibroHelper.getStrongResonanceLv(pibroIdAlias);
    this.$ui._scrollviewAttr.$ScrollViewE.setDefaultItemDatas(resonances(), {
      cbUpdateUI: ({ $ui }, { lev, attr }) => {
        const { _labLevel, _labAttr1, _labAttr2 } = $ui;
        _labLevel.$i18nLabel.init('1_pibroUp_27', [lev]);
        for (const [i, label] of [_labAttr1, _labAttr2].entries()) {
          const [key, value] = Object.entries(attr[i] ?? { '': 0 })[0];
          const gain = key && ` +${Invoke.PropertyMgr.getDatasByAttrRate(key, value)}`;
          label.$i18nLabel.init('3_commonAllParams', [key && `<LAN>${key}</LAN>`, gain]);
        }
        const color = lev === reached ? REACHED : lev > reached ? AHEAD : PASSED;
        for (const label of [_labLevel, _labAttr1, _labAttr2]) label.$Label.color = color!;
      },
    });
  }
}
