import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import '@/units/data/CardManager';
import { JOB_TEXTS, RACE_TEXTS } from './hub/unitFilters';

/** Shows a unit's race and job in pictures and words. The prefabs have the nodes as `RaceAndJob`. */
export function showRaceAndJob($ui: Readonly<Record<string, Node>>, id: number): void {
  const { Card, Loader } = Invoke;
  const [race, job] = [Card.GetRaceById(id), Card.GetJobById(id)];
  Loader.loadSpriteFrame(`$bundleRes/public/preload/cardProperty/race${race}`, $ui._img_race.$Sprite);
  Loader.loadSpriteFrame(`$bundleRes/public/preload/job/${job}`, $ui._img_job.$Sprite);
  $ui._txt_race.$i18nLabel.init(RACE_TEXTS[race] ?? '');
  $ui._txt_job.$i18nLabel.init(JOB_TEXTS[job] ?? '');
}
