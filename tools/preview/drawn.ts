import { Invoke } from '@/core/services';
import { Pool } from '@/economy/draws/buildHelper';
import { costOf } from '@/economy/draws/drawPrice';
import type { Draw } from '@/economy/draws/drawTypes';

/** Ten draws from the senior pool, for previews. */
export const drawn = (): Draw => ({
  obj: costOf(Pool.senior),
  args: { id: Pool.senior, num: 10 },
  rewards: [23401, 20401, 22401, 21404, 20402, 23403, 22406, 22402, 21403, 20401].map((id) => ({ id, num: 1 })),
  heroDatas: Invoke.heroData.getDatas(),
  heroStarMap: {},
});

/** Ten draws of reinforcements, two of them robots. */
export const drawnRobots = [7201, 7202, 7101, 7204, 7205, 7208, 7103, 7207, 7203, 7206].map((id) => ({ id, num: 5 }));
