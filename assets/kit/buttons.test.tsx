import { expect, it, vi } from 'vitest';
import { TouchType, tap } from '@/engine';
import { place } from '@/testing/stage';
import { CheckBox } from './buttons';

it('is ticked by a tap on its box and on its words, of which its screen hears once', () => {
  const screen = place(
    <node>
      <CheckBox name="_toggle" text="Skip" />
    </node>,
  );
  const box = screen.getChildByName('_toggle')!;
  const told = vi.fn();
  box.on(TouchType.End, told);
  tap(box);
  expect(box.$Toggle.isChecked).toBe(true);
  tap(box.getChildByName('label')!);
  expect([box.$Toggle.isChecked, told.mock.calls.length]).toEqual([false, 2]);
});
