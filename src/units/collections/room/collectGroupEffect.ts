/*
 * Draws one step of a group's bonuses, with the text for its star from collectHelper. Star 0 is
 * the step for completing the group, so it gets a label in place of stars.
 */
import { component } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { collectHelper } from '../collectHelper';
import { showStars } from './showPiece';

/** What a group gives with a star, or once it is complete. */
@component('collectGroupEffect')
export class collectGroupEffect extends DizaView<{ group: number; star: number }> {
  protected show({ group, star }: { group: number; star: number }): void {
    const { _labActive, _starsMaxPrefab, _rich } = this.$ui;
    _labActive.active = star === 0;
    _starsMaxPrefab.active = star > 0;
    if (star) showStars(_starsMaxPrefab, star);
    const { key, params } = collectHelper.getCPStarDesc(group, star);
    _rich.$i18nLabel.init(key, params);
  }
}
