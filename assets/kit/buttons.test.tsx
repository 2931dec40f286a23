/*
 * Puts a check box and a small icon button on a test stage and taps around them, to show that
 * their invisible touch areas lead to the same node as the picture does.
 */
import { expect, it, vi } from 'vitest';
import { TouchType, tap } from '@/engine';
import { place } from '@/testing/stage';
import { CheckBox, IconButton } from './buttons';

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
  // The second tap unticks the box again; two calls for two taps mean that neither was reported
  // twice.
  tap(box.getChildByName('label')!);
  expect([box.$Toggle.isChecked, told.mock.calls.length]).toEqual([false, 2]);
});

it('is hit beside its picture, where that is smaller than a finger', () => {
  const screen = place(
    <node>
      <IconButton name="_btnHelp" icon="iconHelp" width={20} height={20} />
      <node name="beside" x={18} width={2} height={2} />
    </node>,
  );
  const told = vi.fn();
  screen.getChildByName('_btnHelp')!.on(TouchType.End, told);
  // The picture ends at 10 and this node covers 17 to 19, within the 44 wide touch area that ends
  // at 22.
  tap(screen.getChildByName('beside')!);
  expect(told).toHaveBeenCalledTimes(1);
});
