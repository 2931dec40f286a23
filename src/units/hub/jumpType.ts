import { ofPlayer } from '@/net/loginData';
import { PageViewType } from './hubPanel';

const next = ofPlayer({ page: PageViewType.HeroNormal });

/** Lets the hub open on another page the next time: only the collection, `HeroHandBookInfo`, can be asked for. */
export function setVarkonJumpType(type: PageViewType): void {
  next.page = type;
}

export const getVarkonJumpType = (): PageViewType => next.page;
