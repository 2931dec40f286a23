/*
 * Fills a result screen with the star level before and after the rise, both through one label key,
 * and with the text that starEffect gives for the unit at its new level.
 */
import { component } from '@/engine';
import { ResultView } from '@/ui/screens/ResultView';
import { starEffect } from './stars';

interface StarRise {
  idAlias: string;
  type: number;
  starLevel: number;
  newStarLevel: number;
}

/** Celebrates a new star of exclusive equipment. */
@component('varkonAwakeUpStarSuccPrefab')
export class varkonAwakeUpStarSuccPrefab extends ResultView<StarRise> {
  protected show({ idAlias, starLevel, newStarLevel }: StarRise): void {
    const { _txt_before, _txt_after, _txt_des } = this.$ui;
    _txt_before.$i18nLabel.init('6_varkon_10067', [starLevel]);
    _txt_after.$i18nLabel.init('6_varkon_10067', [newStarLevel]);
    _txt_des.$i18nLabel.init(starEffect(idAlias, newStarLevel));
  }
}
