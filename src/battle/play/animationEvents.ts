import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { EventManager } from '@/core/EventManager';
import { logger } from '@/core/Logger';
import { FormationCfg } from '@/formation/FormationCfg';
import { UIHelper } from '@/ui/UIHelper';
import type { SkillBody } from '../BattleStepRecord';
import type { BattleUnits } from './BattleUnits';

declare module '@/core/EventManager' {
  interface EventArgs {
    [EventKeyEnum.camera3d_shake]: [shake: Shake];
  }
}

/** Frames of animation events are of this many to the second. */
export const FRAMES = 30;

export interface Shake {
  duration: number;
  minR: number;
  maxR: number;
}

/** "frames,minR,maxR"; nothing if it is anything else. */
export function parseShake(text: string): Shake | null {
  const parts = text.split(',').map((part) => Number.parseFloat(part));
  if (parts.length !== 3 || parts.some(Number.isNaN)) return null;
  const [frames, minR, maxR] = parts as [number, number, number];
  return { duration: frames / FRAMES, minR, maxR };
}

/** A "sound" in an action's animation: its name, or the cries of those who are hit. */
export function playSoundByEvent(
  units: BattleUnits,
  eventName: string,
  text: string,
  { defIdArr = [] }: SkillBody,
): void {
  if (eventName !== 'sound') return;
  if (!text.endsWith('battle_hero_hit')) AudioMgr.getInstance().playSound(text);
  else
    for (const id of defIdArr) if (units.getHeroId(id)) UIHelper.playHeroHitVoice(units.view(id)?.getSpineName() ?? '');
}

/** "shake" shakes those who lose something, "shake2" the camera. */
export function shakeByEvent(units: BattleUnits, eventName: string, text: string, body: SkillBody): void {
  if (eventName !== 'shake' && eventName !== 'shake2') return;
  const shake = parseShake(text);
  if (!shake) {
    const heroId = units.getHeroId(body.id);
    logger.error(
      'battle3dPlay',
      `eventName=${eventName} stringValue err  skillId:${body.skillId},  heroId:${heroId}`,
      text,
    );
    return;
  }
  const { duration, minR, maxR } = shake;
  if (eventName === 'shake') {
    for (const { id, hp } of body.defHeroInfoArr ?? []) if (!(hp > 0)) units.view(id)?.shake(duration, minR, maxR);
    return;
  }
  const { SCALE_TO_3D } = FormationCfg;
  EventManager.Event.emit(EventKeyEnum.camera3d_shake, {
    duration,
    minR: minR * SCALE_TO_3D,
    maxR: maxR * SCALE_TO_3D,
  });
}
