import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { showItemPicture } from '@/bag/itemPicture';
import { component } from '@/engine';
import { offerOf, priceText } from '@/pay/GiftBuy';
import { netPayHelper } from '@/pay/netPayHelper';
import { ActivityHelper, ActivityType, ActivityTag as Tag } from '@/timed/ActivityHelper';
import { sendMsg } from '@/timed/activityRequests';
import { claim } from '@/timed/claim';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { DizaView } from '@/ui/screens/DizaView';
import { nodes } from '@/ui/screens/nodes';
import { openScreen } from '@/ui/screens/openScreen';
import { type Choices, type CustomPack, newYearsHelper } from './newYearsHelper';
import type { newYearsOptionalPrefab } from './newYearsOptionalPrefab';
import { SLOTS, showSlots } from './slots';

/** They have words of their own for the packs. */
const GIFTS = [Tag.labourDay, Tag.dragonBoatFestival, Tag.halloween, Tag.BlackFive];

/** A pack in which the player chooses up to three items before buying it. */
@component('newYearsSetItemPrefab')
export class newYearsSetItemPrefab extends DizaView<CustomPack, number> {
  protected show(pack: CustomPack): void {
    const { bought, limit, isDaily, fixed } = pack;
    const { _itemIconPrefab, _jia, _labName, _btnBuy, _btnComplete } = this.$ui;
    _itemIconPrefab.active = fixed !== undefined;
    _jia.active = fixed !== undefined && pack.slots.length > 0;
    if (fixed) _itemIconPrefab.$itemIconPrefab.setData({ ...fixed, isClickShowInfo: true });
    _labName.$i18nLabel.init(isDaily ? '7_labourday6' : '7_activity95', [limit, `${bought}/${limit}`]);
    _btnBuy.active = bought < limit;
    _btnComplete.active = !_btnBuy.active;
    this.showPrice(pack);
    const choices = newYearsHelper.getChoices(pack);
    showSlots(this.$ui, pack, choices);
    const isDue = newYearsHelper.isDue(pack);
    this.$ui._redBuy.active = isDue && pack.slots.every((_, slot) => choices[slot] !== undefined);
    const changes = nodes(this.$ui, '_change', SLOTS);
    for (const [slot, red] of nodes(this.$ui, '_red', SLOTS).entries()) {
      const isChosen = choices[slot] !== undefined;
      red.active = isDue && !isChosen;
      changes[slot].active = isChosen && bought < limit;
    }
  }

  private showPrice({ activityId, payId, cost }: CustomPack): void {
    const { _labTitle, _btnLabel, _costSp, _btnBuy } = this.$ui;
    // It may take the place of a free one while the rewards cover both.
    _btnBuy.awaitsRest = _costSp.active = cost !== undefined;
    if (cost) {
      showItemPicture(_costSp.$Sprite, cost.id, true);
      _btnLabel.$i18nLabel.string = `${cost.num}`;
      _labTitle.$i18nLabel.init('11_activity4', [cost.num]);
      return;
    }
    const { price } = offerOf(payId);
    const { tag } = ActivityHelper.getActivityInfoById(activityId) ?? {};
    _btnLabel.$i18nLabel.init(...priceText(price));
    const title = tag && GIFTS.includes(tag) ? '7_labourday2' : '7_activity97';
    _labTitle.$i18nLabel.init(price ? title : 'festival_freePack', [price / 100]);
  }

  // ---- Choosing

  _onSlot0TouchEnd(): void {
    this.choose(0);
  }

  _onSlot1TouchEnd(): void {
    this.choose(1);
  }

  _onSlot2TouchEnd(): void {
    this.choose(2);
  }

  private choose(slot: number): void {
    const pack = this.data!;
    if (pack.bought >= pack.limit) return;
    // Meanwhile the row may show another pack.
    const chosen = (choices: Choices): void => {
      newYearsHelper.keepChoices(pack, choices);
      this.updateUI();
    };
    openScreen<newYearsOptionalPrefab>(
      'mainScene/prefabs/ActivityPrefab/newYears/newYearsOptionalPrefab',
      'Canvas',
      pack,
      slot,
      newYearsHelper.getChoices(pack),
      chosen,
    );
  }

  // ---- Buying

  _onBtnBuyTouchEnd(): void {
    const pack = this.data!;
    const { activityId, packId: giftId, payId, cost, slots } = pack;
    const choices = newYearsHelper.getChoices(pack);
    if (slots.some((_, slot) => choices[slot] === undefined)) {
      TooltipText.i18nShow('7_activity96');
      return;
    }
    if (cost && itemInfoPrefab.checkCountShow([cost])) return;
    const [item1Index, item2Index, item3Index] = [0, 1, 2].map((slot) => choices[slot] ?? null);
    const args = { activityId, giftId, item1Index, item2Index, item3Index, mode: 1 };
    sendMsg(ActivityType.newyearsSet, args, () => {
      if (cost) claim(activityId, { giftId, mode: 2 });
      else netPayHelper.payIn(activityId, payId);
    });
  }
}
