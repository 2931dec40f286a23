import { expect, test } from 'vitest';
import { EventEmitter } from './EventEmitter';

test('handlers changed during an emit count from the next one', () => {
  const emitter = new EventEmitter();
  const seen: string[] = [];
  const second = () => seen.push('second');
  emitter.on('x', () => {
    seen.push('first');
    emitter.off('x', second);
    emitter.on('x', () => seen.push('late'));
  });
  emitter.on('x', second);
  emitter.emit('x');
  expect(seen).toEqual(['first', 'second']);
  seen.length = 0;
  emitter.emit('x');
  expect(seen).toEqual(['first', 'late']);
});

test('off removes the first match of function and target, one-shot registrations included', () => {
  const emitter = new EventEmitter();
  const seen: unknown[] = [];
  const [a, b] = [{ name: 'a' }, { name: 'b' }];
  function hear(this: unknown, value: number) {
    seen.push([this, value]);
  }
  emitter.on('x', hear, a).on('x', hear, b).on('x', hear, b).once('x', hear, a).once('x', hear);
  emitter.off('x', hear, b).off('x', hear, a);
  emitter.emit('x', 1).emit('x', 2);
  expect(seen).toEqual([
    [b, 1],
    [a, 1],
    [emitter, 1],
    [b, 2],
  ]);
  expect(emitter.off().hasListeners('x')).toBe(false);
});

test('an existing object can become an emitter', () => {
  const object = { name: 'store', heard: '' };
  const emitter = new EventEmitter(object);
  expect(emitter).toBe(object);
  emitter.on('x', function (this: typeof object, value: string) {
    this.heard = value;
  });
  emitter.emit('x', 'hello');
  expect(object.heard).toBe('hello');
});
