import { showPrice } from '@/bag/amountStrip';
import { getItems } from '@/bag/getItems';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import type { AttrLineData } from '@/player/attrLine';
import '@/bag/itemIconPrefab';
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { openScreen } from '@/ui/screens/openScreen';
import { PopupView } from '@/ui/screens/Popup';
import '@/ui/widgets/starsMaxPrefab';
import { pilotHelper } from '../pilot/pilotHelper';
import { bonusName, starBonuses } from './relicLines';
import type { remainsAwaken } from './remainsAwaken';
import type { remainsAwakenPreviewPrefab } from './remainsAwakenPreviewPrefab';
import { type RelicListEntry, remainsHelper } from './remainsHelper';
import type { remainsUpStarSuccPrefab } from './remainsUpStarSuccPrefab';

const FOLDER = 'mainScene/prefabs/remains/';

/** The next step of a relic: it is obtained, gets a star, or awakens. */
@component('remainsUpStarPrefab')
export class remainsUpStarPrefab extends PopupView<RelicListEntry> {
  private get record() {
    return remainsHelper.getPilotSerDataById(this.data!.id);
  }

  protected show({ id, name, max_star }: RelicListEntry): void {
    const { _itemIconPrefab, _name, _starsMaxPrefab, _costs, _btnUp, _labUp, _labMax, _btnPreview } = this.$ui;
    const { record } = this;
    const star = record?.star ?? 0;
    const isTop = star >= max_star;
    _itemIconPrefab.$itemIconPrefab.setData({ id });
    _name.$i18nLabel.init(name);
    Invoke.Bag.setQualityColor(_name, id);
    _starsMaxPrefab.$starsMaxPrefab.setData({ star, max: max_star, bRedStar: record?.bAwaken });
    this.showAttrs(id, star, record && !isTop ? star + 1 : star);
    const cost = remainsHelper.getNextCost(id);
    _costs.active = _btnUp.active = cost.length > 0;
    // Beneath the result of the last touch it has turned into something else, or costs more.
    _btnUp.awaitsRest = true;
    _labMax.active = cost.length === 0;
    showPrice(_costs, cost);
    _labUp.$i18nLabel.init(!record ? 'pilot_unlock' : isTop ? 'pilot_17' : 'pilot_16');
    _btnPreview.active = remainsHelper.isOpenAwake(id);
  }

  private showAttrs(id: number, star: number, nextStar: number): void {
    const [now, next] = [starBonuses(id, star), starBonuses(id, nextStar)];
    const lines = now.map(
      (bonus, i): AttrLineData => ({
        name: bonus.attribute,
        value: Math.floor(bonus.value),
        next: nextStar > star && next[i] ? Math.floor(next[i].value) : undefined,
        showsGain: true,
        label: bonusName(id, bonus),
      }),
    );
    this.$ui._attrs.$ScrollViewE.setScrollviewDatas(lines);
    this.$ui._attrs.$ScrollViewE.refresh();
  }

  _onBtnPreviewTouchEnd(): void {
    openScreen<remainsAwakenPreviewPrefab>(`${FOLDER}remainsAwakenPreviewPrefab`, 'Canvas', this.data);
  }

  _onBtnUpTouchEnd(): void {
    const { id, max_star } = this.data!;
    if (itemInfoPrefab.checkCountShow(remainsHelper.getNextCost(id))) return;
    const { record } = this;
    if (!record) pilotHelper.pilotUnlock({ id }, () => this.unlocked(id));
    else if ((record.star ?? 0) < max_star) pilotHelper.upgradeStar({ id }, () => this.starred(record.idAlias));
    else remainsHelper.awaken({ id }, () => this.awakened(record.idAlias));
  }

  private unlocked(id: number): void {
    getItems.show({ getItemList: [{ id, num: 1 }] });
    this.updateUI();
  }

  private starred(idAlias: string): void {
    const { id, star } = Invoke.pilotData.getDataByIdAlias(idAlias)!;
    openScreen<remainsUpStarSuccPrefab>(`${FOLDER}remainsUpStarSuccPrefab`, 'Canvas', { idAlias, id, star });
    this.updateUI();
  }

  @isComponentValid()
  private awakened(pilotIdAlias: string): void {
    openScreen<remainsAwaken>(`${FOLDER}remainsAwaken`, 'Canvas', { pilotIdAlias });
    this.node.destroy();
  }
}
