import { TimeTool } from '@/core/TimeTool';
import type { Node } from '@/engine';
import { countdown } from '@/ui/widgets/countdown';

/** Keeps a label at the hours, minutes and seconds until a moment of the server's clock. */
export const clockUntil = (label: Node, end: number, ended: () => void): void =>
  countdown(label, end, { words: (left) => ({ str: TimeTool.getStrHHmmss(left), params: [] }), ended });
