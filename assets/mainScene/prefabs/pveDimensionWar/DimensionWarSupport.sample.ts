/*
 * Previews four units whose level, star and combat rise, making each recognisable.
 */
import { giving, sample } from '../../../../tools/preview/sample';

const units = [23401, 21401, 20405, 22401].map((heroId, i) => ({
  heroId,
  level: 60 + 5 * i,
  star: 6 + i,
  combat: 48_000 + 9_000 * i,
}));

export default sample(giving(units, 0, true));
