/*
 * Shows the effects that belong to a whole side rather than to one unit. Each side has its own set
 * of buff effects, and the shared shield is checked again after each change to them. Effects are
 * placed at the centre of the side, in one of two layers, above or below. What is already shown is
 * found by its node name, so names must stay unique to a side.
 */
import type { Node } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { battle3dPlay } from '../play/battle3dPlay';
import { BuffEffects } from '../views/BuffEffects';
import type { battle3dSpine } from '../views/battle3dSpine';

/**
 * Keyed by the text of the boolean `up`, the only form in which it can index an object.
 */
const SHIELD = { true: '5016_up', false: '5016_down' } as const;

/** The effects of what a whole side carries: buffs, and the shield that it shares. */
export class AreaBuffs {
  /**
   * Index 0 belongs to team 1 and index 1 to team 2. The callbacks read `this.play` only when they
   * are called, by which time the constructor has set it.
   */
  private readonly sides = [1, 2].map(
    (teamId) =>
      new BuffEffects({
        layerOf: ({ isDown }) => this.layer(!isDown),
        nameOf: (_, { buffId, uniqueId }) => `area_buff_loop_${teamId}_${buffId}_${uniqueId}`,
        add: ({ isDown }) => this.add(teamId, !isDown),
      }),
  );

  constructor(private readonly play: battle3dPlay) {}

  /**
   * Another teamId than 1 or 2 finds no set, and no buff is played.
   */
  playAreaBuffEffect(teamId: number, buffId: number, uniqueId: number): void {
    this.sides[teamId - 1]?.play(buffId, uniqueId);
    this.updateTeamShield(teamId);
  }

  delAreaBuffEffect(teamId: number, buffId: number, uniqueId: number): void {
    this.sides[teamId - 1]?.remove(buffId, uniqueId);
    this.updateTeamShield(teamId);
  }

  /** The shield shows for as long as there is something left of it, behind the side and before it. */
  updateTeamShield(teamId: number): void {
    // Without a fight the shield counts as 0, so what is left on the field is taken away.
    const isThere = (this.play.fight?.getTeamShield(teamId) ?? 0) > 0;
    for (const up of [true, false]) {
      if (isThere) this._addTeamShield(teamId, up);
      else this.layer(up).getChildByName(shieldName(teamId, up))?.destroy();
    }
  }

  private _addTeamShield(teamId: number, up: boolean): void {
    const name = shieldName(teamId, up);
    // The update runs after each buff change, so a shield that already stands is left alone and
    // doesn't begin its "start" animation again.
    if (this.layer(up).getChildByName(name)) return;
    const shield = this.add(teamId, up);
    // The name is what the check above and the removal look for; without it shields would pile up
    // and stay.
    shield.node.name = name;
    shield.setData({ spinePath: `$bundleBattle/spine/effectSpine/${SHIELD[`${up}`]}` });
    // "start" plays once, and its end leads over to the endless "loop".
    shield.playAnimation('start', false, null, () => shield.playAnimation('loop', true));
  }

  private layer(up: boolean): Node {
    return up ? this.play.$ui._areaAtkRoot : this.play.$ui._areaBuffRoot;
  }

  private add(teamId: number, up: boolean): battle3dSpine {
    const at = FormationCfg.getTeamCenter3DPos(teamId);
    return this.play.addFieldEffect({ parent: this.layer(up), at, flip: teamId === 1 });
  }
}

const shieldName = (teamId: number, up: boolean): string => `TeamShield_${teamId}_${up}`;
