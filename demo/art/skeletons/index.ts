/*
 * Chooses how a skeleton is drawn from its path. drawSkeleton tests the path against a list of
 * patterns in order and hands the last piece of the path to the first drawer that fits; with no
 * match it falls back to the general light effect. Every drawer returns the same pair of skeleton
 * data and picture, so whoever asks need not know which one was used.
 */
import type { SkeletonFile } from '@/engine/skeleton/data';
import { beaconSkeleton } from './beacon';
import { chestSkeleton, taskChestSkeleton } from './chest';
import { driftSkeleton } from './drift';
import { effectSkeleton } from './effect';
import { feelingsSkeleton } from './feelings';
import { gradingSkeleton } from './grading';
import { iconGlow } from './iconGlow';
import { knightSkeleton } from './knight';
import { lineShine } from './lineShine';
import { machineSkeleton } from './machine';
import { beamSkeleton, domeSkeleton, missileSkeleton, pilotSkeleton, shipSkeleton } from './others';
import { blazeSkeleton, fileSkeleton, stripSkeleton, vaultSkeleton } from './recruit';
import { streakSkeleton } from './streak';
import { diceSkeleton, tokenSkeleton } from './travel';
import { unitSkeleton } from './unit';

/**
 * The drawers import this as a type only, so their import of this index vanishes at run time and
 * makes no circle of modules.
 */
export interface DrawnSkeleton {
  /**
   * The image field is left out of the type, as the drawers hand over the picture separately.
   */
  file: Omit<SkeletonFile, 'image'>;
  /** All parts in one picture, which lies beside the file under the same name. */
  picture: string;
}

/** Skeletons by words of their path; the first that fits is taken. */
const KINDS: readonly (readonly [words: RegExp, draw: (name: string) => DrawnSkeleton])[] = [
  [/ghmxb/, driftSkeleton],
  [/UI_0095|UI_01(09|10)_|itemIconSpecial/, iconGlow],
  [/0055_sxsx/, lineShine],
  [/serverBeacon/, beaconSkeleton],
  [/hangupChest/, chestSkeleton],
  [/taskChest/, taskChestSkeleton],
  [/capsuleMachine/, machineSkeleton],
  [/knight_march/, knightSkeleton],
  [/hunt_grading/, gradingSkeleton],
  [/talkFeelings/, feelingsSkeleton],
  [/recruit_vault|hunt_factory/, vaultSkeleton],
  [/recruit_blaze/, blazeSkeleton],
  [/recruit_strip/, stripSkeleton],
  [/_shu[-_]/, fileSkeleton],
  [/mjjn|jncc|jstxxg|0016_zyj/, streakSkeleton],
  [/travel_token/, tokenSkeleton],
  [/0026_tz/, diceSkeleton],
  [/ui_0001_wdsr/, (name) => unitSkeleton(name, 0.5)],
  [/missile|daodan/i, missileSkeleton],
  [/_beam$/, beamSkeleton],
  [/5016_(up|down)$/, domeSkeleton],
  [/shipSpine\//i, shipSkeleton],
  [/pilotSpine\/\d/, pilotSkeleton],
  [/lihuiSpine\//i, (name) => unitSkeleton(name, 3, true)],
  // The small figures of the adventure map are shown at a third of their size.
  [/(adventureMap\/hero|monster|role|people)Spine\//, (name) => unitSkeleton(name, 1.6)],
  [/uiSpine\/nero_/, (name) => unitSkeleton(name, 1.25)],
  [/(hero|reinforce|pibro|robot)Spine\//, (name) => unitSkeleton(name)],
];

/**
 * Looks for the word anywhere in the path and in any case, and does not consult the list above.
 * drawSkeleton does not ask it either.
 */
export const isSkeleton = (path: string): boolean => /spine/i.test(path);

export function drawSkeleton(path: string): DrawnSkeleton {
  // The patterns see the whole path, folders included, and their order matters:
  // "heroSpine/a_shu_b" fits both the "_shu" entry and the hero entry, and the earlier one wins. A
  // new narrow pattern has to stand above the broad ones at the end.
  const draw = KINDS.find(([words]) => words.test(path))?.[1] ?? effectSkeleton;
  // For "heroSpine/abc" the drawer gets "abc". Without a slash lastIndexOf gives -1, so the slice
  // starts at 0 and the whole path is the name.
  return draw(path.slice(path.lastIndexOf('/') + 1));
}
