import { Invoke } from '@/core/services';
import { type Component, component, type Node } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { Diza } from '@/ui/screens/Diza';
import { useTabs } from '@/ui/widgets/tabs';
import './guildBuild';

const FOLDER = 'mainScene/prefabs/guildPrefab/';
const BUILD = '1';

/** The tabs that are loaded when they are first shown. */
const PAGES: Record<string, string> = { 2: 'guildBuildManagePrefab', 3: 'guildBuildGuildListPrefab' };

/** What waits behind the tabs. */
const REDS = { [BUILD]: [Red.GuildActiveBox, Red.GuildBuildDonate], 2: [Red.Guild] };

interface Page extends Component {
  init(): void;
}

/** What members build together, who they are, and the guilds around them. */
@component('guildBuildPrefab')
export class guildBuildPrefab extends Diza {
  private first = BUILD;
  private current = '';

  /** The tab to open: 1 is the construction, all others are the members. */
  setData(tab: number): void {
    this.first = tab === 1 ? BUILD : '2';
  }

  start(): void {
    const { _tabs } = this.$ui;
    for (const [tab, reds] of Object.entries(REDS)) _tabs.getChildByName(tab)!.$Reminder.refreshReminder(reds);
    useTabs(_tabs, this.first, (tab) => this.switch(tab));
  }

  private switch(tab: string): void {
    this.current = tab;
    const { _build, _pages } = this.$ui;
    _build.active = tab === BUILD;
    for (const page of _pages.children) page.active = page.name === tab;
    const name = PAGES[tab];
    if (!name) return;
    Invoke.Loader.loadPrefabSingle(FOLDER + name, _pages, tab, (node: Node) => {
      // The player may have gone on meanwhile.
      node.parent!.active = this.current === tab;
      node.getComponent<Page>(name)!.init();
    });
  }

  _onBtnBackTouchEnd(): void {
    this.node.destroy();
  }
}
