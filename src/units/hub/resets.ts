import { Invoke } from '@/core/services';
import type { Component } from '@/engine';
import { ask } from '@/net/ask';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { openWanted } from '@/ui/screens/openScreen';
import type { HeroRecord } from '@/units/data/HeroRecord';
import { centreSetting } from '@/units/growth/substitutes';

const ASSEMBLY = 'mainScene/prefabs/assemblingPrefab/';
const FIRST_STAR = 6;

/** What a preview of the assembly centre is opened with. */
export interface ResetOptions {
  /** How often it costs nothing, and how often that was used. */
  _freeTime: number;
  freeTime?: number;
  /** 0 resets the level, 1 the star. */
  type: 0 | 1;
  /** Up to this level a reset costs nothing. */
  level?: number;
}

const firstOf = (id: string): number => Number(centreSetting(id)[0] ?? 0);

function preview(prefab: string, unit: HeroRecord, options: ResetOptions): void {
  openWanted(ASSEMBLY + prefab, 'Canvas', (node) =>
    node.getComponent<Component & { init(unit: HeroRecord, options: ResetOptions): void }>(prefab)!.init(unit, options),
  );
}

/** The stars from which units can go back. */
export const isResetStar = ({ star }: HeroRecord): boolean => centreSetting('reset_star').map(Number).includes(star);

/** Takes a unit back to the star that it began with. */
export function resetStar(unit: HeroRecord): void {
  if (unit.star < FIRST_STAR) TooltipText.i18nShow('7_varkon_4');
  else if (unit.star === Invoke.Card.GetStarById(unit.id)) TooltipText.i18nShow('7_varkon_3');
  else if (!isResetStar(unit)) TooltipText.i18nShow('6_varkon_10039');
  else preview('asInitPreviewPrefab', unit, { _freeTime: firstOf('reset_free_chance'), type: 1 });
}

/** Takes a unit back to level 1, if `isWanted` still holds once the server has answered. */
export function resetLevel(unit: HeroRecord, isWanted: () => boolean): void {
  if (unit.level <= 1) {
    TooltipText.i18nShow('6_varkon_10022');
    return;
  }
  ask<{ data?: { freeNum: number } } | undefined>('game.assemblyCenterHandler.getList', {}, (result) => {
    if (!result || !isWanted()) return;
    preview('asRePreviewPrefab', unit, {
      freeTime: result.data?.freeNum ?? 0,
      _freeTime: firstOf('reset_free_chance'),
      type: 0,
      level: firstOf('reset_free_limit'),
    });
  });
}
