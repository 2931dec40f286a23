export interface Lattice {
  columns: number;
  rows: number;
  seconds: number;
}

export interface Puzzle {
  /** What a row can show. */
  letters: string;
  /** One letter for each row, from the top. */
  password: string;
  /** What the rows show at first: never the letter that is wanted. */
  starts: string;
}

const LETTERS = 'abcde';

const draw = (letters: string): string => letters[Math.floor(Math.random() * letters.length)];

/** The easy kind has the same letters in all rows, so that a few taps always solve it. */
export function makePuzzle({ columns, rows }: Lattice, isEasy: boolean): Puzzle {
  const letters = LETTERS.slice(0, Math.min(Math.max(columns, 3), LETTERS.length));
  const one = draw(letters);
  const password = Array.from({ length: rows }, () => (isEasy ? one : draw(letters))).join('');
  const other = draw(letters.replace(one, ''));
  const starts = [...password].map((letter) => (isEasy ? other : draw(letters.replace(letter, '')))).join('');
  return { letters, password, starts };
}

/** Places side by side about the middle, from the lowest. */
const spread = (count: number, odd: number, even: number): number[] =>
  Array.from({ length: count }, (_, i) => (i - (count - 1) / 2) * (count % 2 ? odd : even));

export const getPos = (columns: number): number[] => spread(columns, 100, 110);

/** From top to bottom. */
export const rowPlaces = (rows: number): number[] => spread(rows, 80, 90).reverse();

export const getPasswordPosX = (rows: number): number[] => spread(rows, 20 + 5 * (8 - rows), 40);
