import type { SkeletonEvent } from '@/engine';

const MOVES: Record<string, string> = { 1: 'm2', 2: 'm3', 3: 'm4', 4: 'm5', 6: 'm6' };

const tag = (name: string, value: string | undefined): string => (value ? `<${name}:${value}>` : '');

/** Older animations name their camera moves in ways of their own: here are the tags that stand for them. */
const TAGS: Record<string, (value: string) => string> = {
  camera_reset: (frames) => `<t:0><f:${frames}>`,
  camera_focus(value) {
    const [kind, frames] = value.split('_');
    return kind && frames ? `<t:f${kind}><f:${frames}>` : '';
  },
  camera_move(value) {
    const [kind = '', frames, x, y] = value.split('_');
    const what = kind === '5' ? `<t:d1>${tag('x', x)}${tag('y', y)}` : tag('t', MOVES[kind]);
    return what + tag('f', frames);
  },
};

export function resetSpineEventNameAndString(
  name: string,
  value: string | null | undefined,
): Pick<SkeletonEvent, 'name' | 'stringValue'> {
  const [trimmed, text] = [name.trim(), value ?? ''];
  const tags = TAGS[trimmed]?.(text);
  return tags ? { name: 'camera', stringValue: tags } : { name: trimmed, stringValue: text };
}

/** The tags of a "camera" event: "<t:m2><f:10>" is { t: 'm2', f: '10' }. */
export const cameraTags = (text: string): Record<string, string> =>
  Object.fromEntries([...text.matchAll(/<(\w+):([^<>]*)>/g)].map(([, name, value]) => [name, value]));
