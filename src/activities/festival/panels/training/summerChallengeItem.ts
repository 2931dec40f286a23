/*
 * Starts the battle of a stage from its row in the list; the stage carries its activity's id, so
 * `fight` needs nothing else.
 */
import { component } from '@/engine';
import { StageView } from '@/timed/StageView';
import { summerFestivalHelper, type TrainingStage } from './summerFestivalHelper';

/** A stage of the training. */
@component('summerChallengeItem')
export class summerChallengeItem extends StageView<TrainingStage> {
  protected fight(stage: TrainingStage): void {
    summerFestivalHelper.goEmbattle(stage.activityId, stage);
  }
}
