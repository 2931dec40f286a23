import type { Node } from '@/engine';
import { ServerStatus } from './serverListHelper';

/** Shows the tag of a server's status; none for a server that isn't open yet. */
export function showServerTag(status: ServerStatus | undefined, full: Node, fluent: Node, maintain: Node): void {
  full.active = status === ServerStatus.FULL;
  fluent.active = status === ServerStatus.FLUENT;
  maintain.active = status === ServerStatus.MAINTAIN;
}
