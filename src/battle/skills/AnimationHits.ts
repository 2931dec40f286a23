/*
 * Turns the events of one skill animation into numbered hits. Each animation needs a new instance,
 * since the counters run from its first event to its last and are not set back. An event gets its
 * segment number first; then the hit is shown, the damage total follows, and the buffs that wait
 * for a combo or for the last hit come after it.
 */
import { logger } from '@/core/Logger';
import type { SkeletonEvent } from '@/engine';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import { playDamageTotal } from './damage';

/** Which segment an animation's "combo" shows, counted from 0; none for one that shows nothing. */
export type SegmentOf = (combo: number) => number | null;

/** Counts the hits of one animation, and has each of them land. */
export class AnimationHits {
  /**
   * Combos are counted apart from "hit" and "hit_end", which share the other counter: hit, hit,
   * hit_end get 0, 1 and 2.
   */
  private combIndex = 0;
  private hitIndex = 0;
  private bHitEnd = false;

  constructor(
    private readonly play: battle3dPlay,
    private readonly step: BattleStepRecord,
    private readonly body: SkillBody,
    private readonly row: SkillRow,
    private readonly segmentOf: SegmentOf = (combo) => combo,
  ) {}

  /** Where missiles fly, they bring the hits. */
  onEvent(event: SkeletonEvent): void {
    const name = event.name.trim();
    if (name === 'hit_end') {
      // A second "hit_end" is dropped before it can land, so the closing buffs don't play twice
      // for it.
      if (this.bHitEnd) {
        logger.error(this, '不能有多次hit_end事件');
        return;
      }
      this.bHitEnd = true;
    }
    if (this.row.missile) return;
    if (name === 'hit' || name === 'hit_end') this.land(event, this.hitIndex++);
    else if (name === 'combo') {
      // The counter goes on even if this combo shows nothing, so the segments of later combos
      // don't shift.
      const segment = this.segmentOf(this.combIndex++);
      if (segment !== null) this.land(event, segment);
    }
  }

  private land(event: SkeletonEvent, index: number): void {
    const { play, step, body, row } = this;
    const name = event.name.trim();
    play.hits.playHitHeros(step, body, row, event, index);
    playDamageTotal(body, name, index);
    if (name === 'combo') play.effects.comboPlayBuff(body, index);
    // A combo closes the skill when it shows the last segment: with a hitNum of 3 that is index 2.
    if (name === 'hit_end' || (name === 'combo' && index + 1 === body.hitNum)) play.effects.hitEndPlayBuff();
  }
}
