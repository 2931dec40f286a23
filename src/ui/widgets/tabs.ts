import { type Node, TOGGLED } from '@/engine';

/**
 * Tabs that stand side by side below a `ToggleGroup`: checks the first one and tells its name, then that of each tab
 * that the player chooses.
 *
 *     useTabs(this.$ui._tabs, 'friends', (name) => this.showList(name));
 */
export function useTabs(tabs: Node, first: string, choose: (name: string) => void): void {
  for (const tab of tabs.children) {
    // Views that are drawn anew use their tabs again.
    tab.targetOff(tabs);
    tab.on(TOGGLED, () => choose(tab.name), tabs);
  }
  tabs.getChildByName(first)!.$Toggle.isChecked = true;
  choose(first);
}
