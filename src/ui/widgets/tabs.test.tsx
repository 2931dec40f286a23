/*
 * Checks how often `useTabs` reports a tab when it is applied twice to the same toggles.
 */
import { expect, it } from 'vitest';
import { Toggle, ToggleGroup, tap } from '@/engine';
import { place } from '@/testing/stage';
import { useTabs } from './tabs';

it('tells a chosen tab once, also when a view that is drawn anew uses them again', () => {
  const tabs = place(
    <node>
      <ToggleGroup />
      {['a', 'b'].map((name) => (
        <node name={name} width={50} height={50} x={name === 'a' ? 0 : 50}>
          <Toggle />
        </node>
      ))}
    </node>,
  );
  const told: string[] = [];
  // Both calls report "a"; the tap on "b" must then be reported once, not once for each call.
  for (const _ of 'xy') useTabs(tabs, 'a', (name) => told.push(name));
  tap(tabs.getChildByName('b')!);
  expect(told).toEqual(['a', 'a', 'b']);
});
