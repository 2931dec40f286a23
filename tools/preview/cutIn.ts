import type { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { sample } from './sample';

/** Over a battle it shows for a moment; here it comes again and again, at both sides. */
export const cutIn = (event: EventKeyEnum, what: number | string) =>
  sample((node) => {
    const play = (): void => {
      for (const teamId of [1, 2]) (Invoke.Event.emit as (...args: unknown[]) => void)(event, teamId, what);
    };
    node.components[0].schedule(play, 0.55);
  });
