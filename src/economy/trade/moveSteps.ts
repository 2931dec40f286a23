import { sortBy } from 'es-toolkit';
import type { LatticeReward, MoveResult, TradeState } from './tradeHelper';

/** A stretch of a move, with the square at its end as it was before the move. */
export interface TradeMoveStep extends LatticeReward {
  cellId: number;
  type: number;
  subType: number;
}

/** The figure's way, stretch by stretch. */
export function moveSteps({ latticeRewardMap }: MoveResult, { latticeMap }: TradeState): TradeMoveStep[] {
  const steps = Object.entries(latticeRewardMap).map(([id, stretch]) => ({
    ...stretch,
    cellId: Number(id),
    type: latticeMap[id]?.type ?? 0,
    subType: latticeMap[id]?.subType ?? 0,
  }));
  return sortBy(steps, ['lastLatticeId']);
}

/** For a city where the figure already stands. */
export const standingAt = (cellId: number): TradeMoveStep => ({
  cellId,
  subType: 0,
  rewardType: 0,
  rewardStep: 0,
  rewardArr: [],
  type: 0,
  lastLatticeId: 0,
});
