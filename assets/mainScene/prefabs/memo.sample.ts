import { memoFacts } from '@/guidance/memo/matters';
import { sample } from '../../../tools/preview/sample';

/** In the last sixteen of the duel. */
export default sample(undefined, {
  prepare() {
    memoFacts.duelRound = () => ({ string: '5_pvpDuel42', params: ['16', '8'] });
  },
  settle: 0.4,
});
