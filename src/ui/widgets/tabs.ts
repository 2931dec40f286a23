import { type Node, TOGGLED } from '@/engine';

/** The tab with which each row of them has begun. */
const begun = new WeakMap<Node, string>();

/**
 * Tabs that stand side by side below a `ToggleGroup`: checks the first one and tells its name, then that of each tab
 * that the player chooses. Views that are drawn anew use their tabs again, and are told the one that he has chosen.
 *
 *     useTabs(this.$ui._tabs, 'friends', (name) => this.showList(name));
 */
export function useTabs(tabs: Node, first: string, choose: (name: string) => void): void {
  for (const tab of tabs.children) {
    tab.targetOff(tabs);
    tab.on(TOGGLED, () => choose(tab.name), tabs);
  }
  if (begun.get(tabs) !== first) tabs.getChildByName(first)!.$Toggle.isChecked = true;
  begun.set(tabs, first);
  choose(tabs.children.find((tab) => tab.$Toggle?.isChecked)!.name);
}

/** For tabs with one picture when they are chosen and another when not. */
export function showChosen(tab: Node, isChosen: boolean): void {
  tab.getChildByName('common_page_green')!.active = isChosen;
  tab.getChildByName('common_page_unsel')!.active = !isChosen;
}
