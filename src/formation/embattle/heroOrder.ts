import { orderBy } from 'es-toolkit';
import { CurEmbattleMgr } from '../CurEmbattleMgr';
import type { EmbattleHeroInfo } from '../EmbattleHeroInfo';

const RACES = [5, 4, 2, 1, 3];
/** Behind every queue. */
const FREE = 111_111;

/** The order of the list: those who are placed, then the strongest. */
export const sortHeroes = (heroes: readonly EmbattleHeroInfo[]): EmbattleHeroInfo[] =>
  orderBy(
    heroes,
    [
      ({ c_isTryMemory }) => (c_isTryMemory ? 0 : 1),
      ({ idAlias }) => CurEmbattleMgr.getQueueByIdAlias(idAlias) || FREE,
      ({ syncLevel, level }) => syncLevel || level,
      'star',
      ({ race }) => RACES.indexOf(race),
      'id',
      'combat',
    ],
    ['asc', 'asc', 'desc', 'desc', 'asc', 'asc', 'desc'],
  );
