/*
 * Draws a milestone with its diamonds on the free and the bought line, each with a tick once
 * claimed and a button while it can be claimed. A tap sends the claim through the helper, which
 * stores the new state before it runs the list's callback, so the redraw already shows the result.
 */
import { DIAMOND } from '@/core/currency';
import { component } from '@/engine';
import '@/bag/itemIconGouPrefab';
import { DizaView } from '@/ui/screens/DizaView';
import { FundLine, type LevelFundRow, pilotgiftHelper } from './pilotgiftHelper';

/** A level and what it brings on both lines. The list adds what runs after a claim. */
@component('pilotgiftItem')
export class pilotgiftItem extends DizaView<LevelFundRow, () => void> {
  protected show(row: LevelFundRow): void {
    const { _level, _item1, _item2, _btnGet1, _btnGet2 } = this.$ui;
    const { isReceived, isClaimable } = pilotgiftHelper;
    _level.$i18nLabel.init('pilotgift_level', [row.level]);
    const diamonds = (num: number) => ({ id: DIAMOND, num, isClickShowInfo: true });
    _item1.$itemIconGouPrefab.setData({ ...diamonds(row.zs1), gou: isReceived(row, FundLine.free) });
    _item2.$itemIconGouPrefab.setData({ ...diamonds(row.zs2), gou: isReceived(row, FundLine.bought) });
    // Each button follows its own line: a reached milestone of an unbought track can show the
    // first but not the second.
    _btnGet1.active = isClaimable(row, FundLine.free);
    _btnGet2.active = isClaimable(row, FundLine.bought);
  }

  _onBtnGet1TouchEnd(): void {
    this.claim(FundLine.free);
  }

  _onBtnGet2TouchEnd(): void {
    this.claim(FundLine.bought);
  }

  private claim(line: FundLine): void {
    pilotgiftHelper.levelReceive(this.data!.id, line, () => this.other!());
  }
}
