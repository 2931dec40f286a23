/*
 * Sets the present star of a pilot or an artifact beside the next one, with its price, and asks
 * for that star on a touch. Subclasses supply the kind, the id, the heading, the request and the
 * screen of the result. Once the request is done, `starred` opens that screen with the old record
 * and then either moves this dialog on to the following star or closes it.
 */
import { itemInfoPrefab } from '@/bag/itemInfoPrefab';
import { copyJson } from '@/core/copyJson';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { showAttrs } from '@/player/attrLine';
import type { DizaView } from '@/ui/screens/DizaView';
import { openScreen } from '@/ui/screens/openScreen';
import { Popup } from '@/ui/screens/Popup';
import '@/ui/widgets/starsPrefab';
import type { PilotRecord } from './pilotData';
import './pilotStrongUpCostItem';
import { KINDS, type Kind, recordOf, rowOf, starRowOf } from './pilotRules';
import { starGrowth } from './starGrowth';

/** The base of the dialogs with the next star of a pilot or an artifact: what it brings and takes. */
export abstract class StarDialog extends Popup {
  protected abstract readonly kind: Kind;
  /** Celebrates the new star; it is given the record as it was before. */
  protected abstract readonly result: string;
  protected abstract readonly id: number | undefined;

  /** Asks the server for the next star. */
  protected abstract raise(record: PilotRecord, done: () => void): void;
  protected abstract showHead(): void;

  start(): void {
    // The next star costs more, and lies beneath the result of the last one.
    this.$ui._btnUpStar.awaitsRest = true;
    this.updateUI();
  }

  private get record(): PilotRecord | null {
    return this.id ? recordOf(this.kind, KINDS[this.kind].key + this.id) : null;
  }

  /**
   * A record without a star counts as star 1, so `more` of 1 then reads the row of star 2. The
   * result is missing beyond the last star.
   */
  private starOf(record: PilotRecord, more = 0) {
    return starRowOf(this.kind, record.id, (record.star ?? 1) + more);
  }

  @isComponentValid()
  protected updateUI(): void {
    const { record, kind } = this;
    if (!record) return;
    this.showHead();
    const { id, star = 1 } = record;
    const { _starsPrefab, _nextStarsPrefab, _attr1, _attr2, _txt_lStarAdd, _txt_rStarAdd, _scrollview } = this.$ui;
    this.$ui._txt_starMaxLev.$i18nLabel.init('6_pilot_10011', [rowOf(kind, id)?.max_star ?? 0]);
    _starsPrefab.$starsPrefab.setStar(star);
    _nextStarsPrefab.$starsPrefab.setStar(star + 1);
    const { names, now, next } = starGrowth(kind, record, star + 1);
    showAttrs([_attr1, _attr2], names, now, { next });
    _txt_lStarAdd.$i18nLabel.init(this.starOf(record)?.desc ?? '');
    _txt_rStarAdd.$i18nLabel.init(this.starOf(record, 1)?.desc ?? '');
    // The price of the next star stands in the row of the present one.
    _scrollview.$ScrollViewE.setScrollviewDatas(this.starOf(record)?.star_cost || []);
  }

  _onBtnUpStarTouchEnd(): void {
    const { record } = this;
    if (!record || itemInfoPrefab.checkCountShow(this.starOf(record)?.star_cost || [])) return;
    // The copy must be taken before the request, since the result screen compares the old state
    // with the new and the record may be changed in place.
    const before = copyJson(record);
    this.raise(record, () => this.starred(before));
  }

  @isComponentValid()
  private starred(before: PilotRecord): void {
    Invoke.Event.emit(EventKeyEnum.PILOTBAGSELECT);
    openScreen<DizaView<PilotRecord>>(this.result, 'Canvas', before);
    // The record is read again here, as the decision needs the new star. With rows up to star 5, a
    // rise from 3 to 4 finds row 5 and redraws; a rise from 4 to 5 finds no row 6 and closes the
    // dialog.
    const { record } = this;
    if (record && this.starOf(record, 1)) this.updateUI();
    else this.node.destroy();
  }
}
