import type { ItemAmount } from './ItemAmount';
import { requestRewards } from './requestRewards';

export interface UseRequest {
  /** What is used up; `dropId` is the chosen one of several drop groups. */
  useList: (ItemAmount & { dropId?: number | null })[];
  /** The chosen item within that group. */
  choiceId?: number;
}

/** Uses items up and shows what they give. The bag itself follows with the server's push. */
export function useItems(request: UseRequest, then?: () => void): void {
  requestRewards('game.bagHandler.use', request, then);
}
