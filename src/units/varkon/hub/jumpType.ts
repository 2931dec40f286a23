import { PageViewType } from './hubPanel';

let jumpType = PageViewType.HeroNormal;

/** Lets the hub open on another page the next time: only the collection, `HeroHandBookInfo`, can be asked for. */
export function setVarkonJumpType(type: PageViewType): void {
  jumpType = type;
}

export const getVarkonJumpType = (): PageViewType => jumpType;
