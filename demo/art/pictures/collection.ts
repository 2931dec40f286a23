import { QUALITY } from '../draw/color';
import { random } from '../draw/random';
import { signIcon } from '../icons/emblems';
import { itemIcon } from '../icons/item';

/** What the pieces of the collection look like, by their ids. */
export const PIECE_PICTURES: Record<number, string> = {
  8801: 'medal_brass',
  8802: 'card_old',
  8803: 'key_port',
  8804: 'plan_city',
  8805: 'badge_mayor',
  8806: 'star_fallen',
  8807: 'book_log',
  8808: 'gear_clock',
  8809: 'core_first',
  8810: 'vial_sea',
  8811: 'shard_abyss',
  8812: 'gem_tide',
};

const SCORES: Record<string, string> = { score_art: 'orbit', score_culture: 'command', score_practical: 'gear' };

const FULL = 380;

/** A piece at full size, the sign of a group, or that of a kind of score. */
export function collectionPicture(name: string, number: number): string {
  const piece = PIECE_PICTURES[number];
  if (piece) return itemIcon(piece, random(piece), FULL);
  return signIcon(SCORES[name] ?? name, QUALITY[3], random(name));
}
