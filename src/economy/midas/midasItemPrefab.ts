import { getItems } from '@/bag/getItems';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, hex } from '@/engine';
import '@/bag/needNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { type Exchange, midasPrefabHelper } from './midasPrefabHelper';

const SOME_LEFT = hex('#202325');
const NONE_LEFT = hex('#AAAFB0');

/** One of the exchanges; a tap makes it. */
@component('midasItemPrefab')
export class midasItemPrefab extends DizaView<Exchange> {
  start(): void {
    Invoke.Event.on(EventKeyEnum.MIDASFLUSH, this.updateUI, this);
    super.start();
  }

  protected show({ id, consume, gold_income }: Exchange): void {
    const { _gold, _free, _cost, _needNum, _labLeft, _mask } = this.$ui;
    const [income] = gold_income;
    _gold.active = income !== undefined;
    if (income) _gold.$needNum.setData(income);
    const cost = consume ? consume[0] : undefined;
    _free.active = !cost;
    // Whoever taps once too often on the rewards of one would pay for the next.
    this.node.awaitsRest = _cost.active = Boolean(cost);
    if (cost) _needNum.$needNum.setData(cost);
    const left = Math.max(0, midasPrefabHelper.getBuyNum(id));
    _labLeft.$i18nLabel.init('gold_4', [left]);
    _labLeft.$Label.color = left > 0 ? SOME_LEFT : NONE_LEFT;
    _mask.active = left === 0;
    for (const picture of [1, 2, 3]) this.$ui[`_picture${picture}`].active = picture === id;
  }

  _onTouchEnd(): void {
    const { id, consume } = this.data!;
    if (midasPrefabHelper.getBuyNum(id) <= 0) TooltipText.i18nShow('6_militaryCollege_10031');
    else if (id !== 1 && consume && itemInfoPrefab.checkCountShow(consume.slice(0, 1))) return;
    else
      midasPrefabHelper.getGold({ type: id }, ({ result }) => {
        const getItemList = result?.rewards ?? result?.rewardData;
        getItems.show({ getItemList, i18nTitleString: '3_pveVirtualDrill13' });
      });
  }
}
