/*
 * Hosts the tabs that develop one robot, loading the panel of a tab into `_content` when it is
 * opened. `start` ties the tab bar to `open`; `show` redraws the facts and reminders and then
 * opens the current tab again, which hands its panel the present alias. A panel reports back
 * through `cbUp`, which redraws the facts alone.
 */
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import '@/player/Reminder';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { FullView } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { useTabs } from '@/ui/widgets/tabs';
import type { pibroReset } from './pibroReset';
import type { RobotTab } from './RobotTab';
import { showPibro } from './showPibro';

const FOLDER = 'mainScene/prefabs/pibro/';
/** The tabs by the prefab of their panels, and what there is to do on them. */
const TABS: Record<string, readonly Red[]> = {
  pibroUpLv: [Red.PibroUpLv],
  pibroUpStar: [Red.PibroUpStar],
  pibroUpStep: [Red.PibroUpStep],
  pibroUpStrong: [Red.PibroUpStrong],
  pibroUpPartner: [],
};

/** Develops a companion robot: what it is stands at the left, the ways to more of it are tabs. */
@component('pibroUp')
export class pibroUp extends FullView<{ pibroIdAlias: string }> {
  private tab = '';

  start(): void {
    for (const event of [EventKeyEnum.pibroReset, EventKeyEnum.pibroStarUp])
      Invoke.Event.on(event, this.updateUI, this);
    // Tab nodes carry a leading underscore: `_pibroUpLv` becomes `pibroUpLv`, which is at once the
    // key in `TABS`, the prefab's name and the component's name.
    useTabs(this.$ui._tabs, '_pibroUpLv', (name) => this.open(name.slice(1)));
    super.start();
  }

  protected show({ pibroIdAlias }: { pibroIdAlias: string }): void {
    this.showFacts();
    for (const [tab, reds] of Object.entries(TABS)) {
      this.$ui[`_${tab}`].$Reminder.refreshReminder(reds, pibroIdAlias);
    }
    if (this.tab) this.open(this.tab);
  }

  @isComponentValid()
  private showFacts(): void {
    showPibro(this.$ui, this.data!.pibroIdAlias);
  }

  private open(tab: string): void {
    this.tab = tab;
    // Without data the choice is just remembered in `tab`, and `show` opens it later.
    if (!this.data) return;
    const { pibroIdAlias } = this.data;
    for (const panel of this.$ui._content.children) panel.active = false;
    Invoke.Loader.loadPrefabSingle(FOLDER + tab, this.$ui._content, tab, (node) => {
      // Loading may end after another tab was chosen; the comparison then keeps the late panel
      // from appearing over the current one.
      node.parent!.active = tab === this.tab;
      node.getComponent<RobotTab>(tab)!.setData({ pibroIdAlias, cbUp: () => this.showFacts() });
    });
  }

  _onBtnResetTouchEnd(): void {
    openScreen<pibroReset>(`${FOLDER}pibroReset`, 'Canvas', this.data);
  }
}
