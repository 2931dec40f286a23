/*
 * Loads the support units of both teams before they are needed and later plays their skills.
 * Loading puts each unit into `units.heroReinforceMap` under its id, and playing a skill looks it
 * up there, so loading has to come first. A skill dims the field, places the unit, starts its
 * animation and then ends in one of two ways: with the animation, or, if its row names a missile,
 * when the last shot is through. Both ways meet in one `end` callback that settles hit points and
 * brings the field back.
 */
import { EventKeyEnum as Event } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { Invoke } from '@/core/services';
import { type Vec3, vec3 } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import type { battle3dPlay } from '../play/battle3dPlay';
import { type Done, whenAll } from '../play/flow';
import type { SupportView } from '../play/roles';
import { AnimationHits, type SegmentOf } from './AnimationHits';
import { isMultiSegment, playDamageTotal } from './damage';
import { Missiles, missileOf } from './Missiles';

declare module '@/core/EventManager' {
  interface EventArgs {
    [Event.battle3d_playReinforceSpine]: [teamId: number, id: number];
  }
}

const ANIMATION = 'skill0';
/** What `moveTo` says of skills that are played from the own side. */
const OWN_SIDE = 6;

/** This unit's animation always has so many segments: the last one of the report lands with the last of them. */
const LONG = { heroId: 43001, combos: 7 };

/** Support units: they appear, do their part, and are gone. */
export class ReinforceSkills {
  private readonly missiles: Missiles;

  constructor(private readonly play: battle3dPlay) {
    this.missiles = new Missiles(play);
  }

  loadHeroReinforces(done: Done): void {
    const { play } = this;
    const { reinforceDataArr1 = [], reinforceDataArr2 = [] } = play.fight?.getBattleData() ?? {};
    const { SCALE_TO_3D: scale } = FormationCfg;
    // Empty slots and entries without an id are dropped here, since neither could be found again
    // by id.
    whenAll(
      [...reinforceDataArr1, ...reinforceDataArr2].flatMap((unit) => (unit?.id ? unit : [])),
      (heroData, ready) => {
        const mecha = play.make(play.heroReinforcePrefab, play.$ui._mechaRoot);
        const view: SupportView = mecha.$heroReinforce3dPfb;
        mecha.setScale(scale, scale, scale);
        mecha.position = FormationCfg.TEAM_POS_MAP(heroData.teamId, 1);
        play.units.heroReinforceMap.set(heroData.id, { mecha, view, heroData });
        view.initHeroInfo(heroData);
        // The callback swaps itself for an empty one before reporting, so a later spine load on
        // the same view can't count this unit as ready twice.
        view.setSpineLoadSuccCb(() => {
          view.setSpineLoadSuccCb(() => {});
          ready();
        });
      },
      done,
    );
  }

  playReinforceSkill(step: BattleStepRecord, body: SkillBody, done: Done): void {
    const { play } = this;
    // Passive skills apply their changes at once, with no animation, mask or movement.
    if (body.bPassiveSkill) {
      play.hits.passiveDefHeroInfoDeal(step, body);
      done();
      return;
    }
    const { skillId, teamId } = body;
    const heroId = play.units.getHeroId(body.id);
    const row = Invoke.Config.getRowInfo('C_skillActive', 'id', skillId, true);
    const entry = play.units.heroReinforceMap.get(body.id);
    const who = `${step.index},  skillId:${skillId},  heroId:${heroId}`;
    if (!row || !entry) {
      logger.error(this, `playReinforceSkill 获取配置失败 index:${who}`);
      done();
      return;
    }
    logger.log(this, `playReinforceSkill 机体释放技能 index:${who}`);
    // Both early returns lie above this point: once the mask is up, the skill has to reach `end`,
    // which takes it down.
    EventManager.Event.emit(Event.battle3dMask_fadeInMask, 0.4);
    play.spotlight.fadeOutOtherHero(step, body);
    play.attackEffects.playAttackEffect(step, body, row);
    EventManager.Event.emit(Event.battle3d_playReinforceSpine, teamId, heroId);
    entry.mecha.position = placeOf(teamId, row);

    // `done` is handed to the spotlight, so the step goes on after the other heroes are asked to
    // fade back in, not before.
    const end = (): void => {
      play.hits.checkSkillHp(body);
      EventManager.Event.emit(Event.battle3dMask_fadeOutMask, 0.1);
      play.spotlight.fadeInOtherHero(body, done);
    };
    const hits = new AnimationHits(play, step, body, row, segmentsFor(heroId, body));
    entry.view.playAnimation(
      ANIMATION,
      false,
      (_, event) => {
        hits.onEvent(event);
        play.onAnimationEvent(event, body);
      },
      () => {
        // With a missile the animation may finish while shots are still in the air, so closing is
        // left to the missile path; otherwise `end` would run twice.
        if (!row.missile) end();
      },
    );
    // Starts together with the animation, not after it; the delays of the single shots come from
    // the missile's own table row.
    if (row.missile) this.playReinforceMissileEffect(step, body, row, entry.view, end);
  }

  private playReinforceMissileEffect(
    step: BattleStepRecord,
    body: SkillBody,
    row: SkillRow,
    shooter: SupportView,
    end: Done,
  ): void {
    const missile = missileOf(row, body);
    // Without a usable missile the skill still ends, or the mask would stay and the battle would
    // wait.
    if (!missile) {
      end();
      return;
    }
    // The total of a multi-segment action is shown once, after all shots have landed, and before
    // `end`.
    this.missiles.fire({ step, body, row, missile, shooter, animName: ANIMATION }, () => {
      if (isMultiSegment(body)) playDamageTotal(body, 'missile_end', 0);
      end();
    });
  }
}

/** Where a support unit stands while it acts. */
function placeOf(teamId: number, { moveTo, offsetXY }: SkillRow): Vec3 {
  const { SCALE_TO_3D: scale } = FormationCfg;
  // The sideways offset is mirrored for team 2: with `offsetXY` [2, 1] team 1 shifts by +2 × scale
  // in x and team 2 by -2 × scale, while both rise by 1 × scale.
  const side = teamId === 2 ? -1 : 1;
  const own = FormationCfg.TEAM_POS_MAP(teamId, 4);
  // Skills not played from the own side start at x = 0, at the depth of team 1's position 2,
  // whichever team acts.
  const at = moveTo === OWN_SIDE ? vec3(own.x, 0, own.z + 0.011) : vec3(0, 0, FormationCfg.TEAM_POS_MAP(1, 2).z);
  return vec3(at.x + (offsetXY?.[0] || 0) * scale * side, (offsetXY?.[1] || 0) * scale, at.z);
}

function segmentsFor(heroId: number, { hitNum }: SkillBody): SegmentOf | undefined {
  if (heroId !== LONG.heroId || !hitNum) return undefined;
  // With `hitNum` 3, combos 0 and 1 give segments 0 and 1, combos 2 to 5 give null, and combo 6
  // gives segment 2.
  return (combo) => {
    if (combo + 1 < hitNum) return combo;
    return combo + 1 === LONG.combos ? hitNum - 1 : null;
  };
}
