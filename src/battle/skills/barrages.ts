/*
 * Sends up the missiles that go with two skills of one unit; other units and actions get none.
 * Launches are delayed to frames of the animation, and a missile is made only when its time comes.
 */
import type { Vec3 } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import type { SkillBody } from '../BattleStepRecord';
import type { SkillRow } from '../battleTables';
import { FRAMES } from '../play/animationEvents';
import type { battle3dPlay } from '../play/battle3dPlay';
import { after } from '../play/pace';
import type { UnitView } from '../play/roles';

/** The unit with launchers on its back, and their bones. */
const LAUNCHER = '22503';
const BONES = [1, 2, 3, 4, 5, 6].map((i) => `qiangkou${i}`);

const SPREAD = 3;
const RING = { count: 24, radius: 6 };

/** The missiles only show: the damage comes from the animation's hits. */
export function launchBarrage(play: battle3dPlay, { teamId }: SkillBody, { action }: SkillRow, view: UnitView): void {
  if (view.getSpineName() !== LAUNCHER) return;
  const fly = (bone: string, seconds: number, flyType: number, to: (from: Vec3) => Vec3): void =>
    after(play.$ui._contentMissile, seconds, () => {
      // Read at launch, so the missile leaves from where the bone is at that moment.
      const from = play.toField(view.getBoneWorldPosition(bone));
      const missile = play.make(play.pfbDaodan, play.node).$flyingMissile;
      missile.playAnim({ daodanRes: 'missile003', from, to: to(from), flySpeed: 10, flyType, parabolic: 1000 });
    });
  if (action === 'activeSkill') {
    const aside = () => (Math.random() - 0.5) * SPREAD;
    // Each of the six bones fires three times: 18 missiles in the same frame, told apart by their
    // random aim.
    for (const bone of BONES.flatMap((one) => [one, one, one])) {
      fly(bone, 25 / FRAMES, 5, ({ y }) => {
        const { x, z } = FormationCfg.getTeamCenter3DPos(3 - teamId);
        return { x: x + aside(), y, z: z + aside() };
      });
    }
  } else if (action === 'uniqueSkill') {
    const { count, radius } = RING;
    for (let k = 0; k < count; k++) {
      const angle = ((2 * Math.PI * k) / count) * (teamId === 1 ? -1 : 1);
      // Spread over 22 frames: missile 0 leaves at frame 11, missile 12 at 22, missile 23 at about
      // 32.
      const seconds = (11 + (k * 22) / count) / FRAMES;
      // Four missiles in a row share a bone: 0 to 3 take the first, 20 to 23 the last.
      fly(BONES[Math.floor((k * BONES.length) / count)], seconds, 6, ({ x, y, z }) => ({
        x: x + radius * Math.cos(angle),
        y: y - 1 + radius * Math.random(),
        z: z + radius * Math.sin(angle),
      }));
    }
  }
}
