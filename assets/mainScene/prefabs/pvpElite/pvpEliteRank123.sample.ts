/*
 * Supplies the preview of the podium dialog with three made-up players and click counts of 1 used
 * out of 3.
 */
import { giving, sample } from '../../../../tools/preview/sample';

/**
 * Click counts fall by 9 a rank, so ranks 1 to 3 get 31, 22 and 13; rank 5 would already go
 * negative.
 */
const best = (rank: number, nickname: string, flag: string) => {
  return { rank, userId: 930_000 + rank, nickname, level: 62, gameId: 1, flag, click: 40 - 9 * rank };
};

export default sample(
  giving({
    rankList: [best(1, 'Kestrel', '20405'), best(2, '北辰', '21401'), best(3, 'Vega', '23401')],
    todayClickNum: 1,
    clickNumLimit: 3,
  }),
);
