import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { TradeTip } from './HeldPiece';

const TEXTS: Record<TradeTip, readonly [key: string, align: 'left' | 'center']> = {
  [TradeTip.coins]: ['7_trade35', 'center'],
  [TradeTip.chest]: ['7_trade37', 'left'],
  [TradeTip.clock]: ['7_trade36', 'left'],
  [TradeTip.city]: ['7_trade38', 'center'],
  [TradeTip.start]: ['7_trade39', 'left'],
};

/** Explains a piece of the board. */
@component('tradeTipsPrefab')
export class tradeTipsPrefab extends DizaView<TradeTip> {
  protected show(tip: TradeTip): void {
    const { _tips } = this.$ui;
    const [key, align] = TEXTS[tip];
    _tips.$i18nLabel.init(key);
    _tips.$Label.horizontalAlign = align;
  }
}
