import { feature } from '../feature';

const CHAPTERS = 20;
const STAGES = 10;

const numbers = (count: number) => Array.from({ length: count }, (_, i) => i + 1);

export default feature({
  tables: {
    principal_chapter: numbers(CHAPTERS).flatMap((chapter) =>
      numbers(STAGES).map((lev) => ({ id: 10_000 + chapter * 100 + lev, chapter, lev })),
    ),
  },
});
