/*
 * Checks that older camera event names and values become one "camera" event with tags, and that
 * other input passes with its name trimmed.
 */
import { expect, test } from 'vitest';
import { cameraTags, resetSpineEventNameAndString } from './cameraEvents';

test.each([
  [' camera_reset ', '10', { t: '0', f: '10' }],
  ['camera_focus', '2_8', { t: 'f2', f: '8' }],
  ['camera_move', '4_12', { t: 'm5', f: '12' }],
  ['camera_move', '5_12_30_-5', { t: 'd1', x: '30', y: '-5', f: '12' }],
])('older animations ask for %s %s', (name, value, tags) => {
  const event = resetSpineEventNameAndString(name, value);
  expect([event.name, cameraTags(event.stringValue)]).toEqual(['camera', tags]);
});

test('what is incomplete, or no camera move, stays as it is', () => {
  // Without a second part there is no frame count, so no tags come out.
  expect(resetSpineEventNameAndString('camera_focus', '2')).toEqual({ name: 'camera_focus', stringValue: '2' });
  expect(resetSpineEventNameAndString(' hit ', undefined)).toEqual({ name: 'hit', stringValue: '' });
});
