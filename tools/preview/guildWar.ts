import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { openServerTimes } from '@/net/openServer';
import { sample } from './sample';

const AGE = 80 * 86_400_000;

/** For screens of the guild war: no season runs on servers of which nobody knows how old they are. */
export const inSeason = (show: (node: Node) => void = () => {}) =>
  sample((node) => {
    openServerTimes.set(Invoke.userData.getGameId(), Date.now() - AGE);
    show(node);
  });
