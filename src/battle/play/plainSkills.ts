import type { BattleStepRecord, SkillBody } from '../BattleStepRecord';
import type { battle3dPlay } from './battle3dPlay';
import { type Done, whenAll } from './flow';
import { after } from './pace';

/** Until the real ones are there: one animation, and everything lands at once. */
export function plainSkills(play: battle3dPlay) {
  const act = (_step: BattleStepRecord, body: SkillBody, done: Done): void => {
    const view = play.units.view(body.id);
    view?.playMechaSkill(
      'skill0',
      () => {},
      () => {},
    );
    after(play.node, 0.6, () => {
      for (const { id, hp } of body.defHeroInfoArr ?? []) {
        if (hp < 0) play.units.view(id)?.playHitAnim();
        if (hp) play.units.view(id)?.[hp < 0 ? 'playDamage' : 'addHp']({ hp });
      }
      play.effects.hitEndPlayBuff();
      after(play.node, 0.4, done);
    });
  };
  const now = (done: Done): void => done();
  return {
    ships: { clear() {}, load3DShips: now, load3DShipSkills: now, play3dShipSkill: act },
    reinforces: { loadHeroReinforces: now, playReinforceSkill: act },
    heroes: {
      playHeroSkill: act,
      playToShareDefHero() {},
      playBackShareDefHero: (_: SkillBody, done: Done) => done(),
      checkAllMechaDie: (done: Done) =>
        whenAll([...play.units.mechaMap.values()], ({ view }, ready) => view.checkMechaDie(ready), done),
    },
    areaBuffs: { playAreaBuffEffect() {}, delAreaBuffEffect() {} },
  };
}
