/*
 * Draws one line in a list of star effects, with the text that collectHelper gives for this piece
 * at this star.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { collectHelper } from '../collectHelper';

/** What a piece gives with a star. */
@component('collectStarEffect')
export class collectStarEffect extends DizaView<{ id: number; star: number }> {
  protected show({ id, star }: { id: number; star: number }): void {
    const { key, params } = collectHelper.getCollectStarSkillDesc(id, star);
    this.$ui._rich.$i18nLabel.init(key, params);
  }
}
