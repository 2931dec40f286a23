import { figure } from '../../art/mecha/figure';
import { monsters } from '../../battle/monsters';
import { feature } from '../../feature';
import { UNITS } from './units';

/*
 * How large everybody is who fights, and where effects show on them: as they are drawn.
 */

/** Those who shoot: their weapons follow the target. */
const AIMING = ['ranger', 'siege'];

const names = new Set([...UNITS.map(([id]) => String(id)), ...monsters.map(({ spine }) => String(spine))]);

export default feature({
  tables: {
    spineAnimetor: [...names].map((id) => {
      const { height, plan } = figure(id);
      const bones = AIMING.includes(plan) ? 'crosshair' : '';
      return {
        id,
        model_height: height,
        hit_pos: [0, Math.round(height * 0.55)],
        hpbar_move: [0, height + 42],
        buff_body_pos: [0, Math.round(height / 2)],
        buff_head_pos: [0, height + 10],
        bones0: bones,
        bones1: bones,
        bones2: bones,
        bones3: bones,
      };
    }),
    C_skillEffectSpine: [{ name: 'impact_2', spine_scale: 1.4 }],
  },
});
