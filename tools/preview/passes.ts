import { warOrderHelper } from '@/economy/battle_pass/warOrderHelper';
import type { Node } from '@/engine';
import { type Sample, sample } from './sample';

/** For what shows a battle pass: the pass is on show, as in its screen, once the server has told of it. */
export const passSample = (pass: string, show: (node: Node) => void): Sample =>
  sample((node) =>
    warOrderHelper.warMakesList({}, () => {
      warOrderHelper.setIndex(warOrderHelper.getWarOrderTagArr().findIndex(({ id }) => id === pass));
      if (node.isValid) show(node);
    }),
  );
