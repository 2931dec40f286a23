import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { hideWait, showWait } from '@/core/waits';
import { component, Prefab } from '@/engine';
import { askAgain } from '@/engine/assets/askAgain';
import { Diza } from '@/ui/screens/Diza';

const CITY = 'basePrefab';
const ADVENTURE = 'adventurePrefab';

/** What `switch_main` calls the two views. */
const VIEWS: Record<string, string> = {
  home: CITY,
  base: CITY,
  main_to_base: CITY,
  main: ADVENTURE,
  base_to_main: ADVENTURE,
};

const QUICK_MENU = 'mainScene/prefabs/quickEntryPrefab';

/**
 * The back of the main scene: the city or the adventure, whichever was asked for last. Asking for a view closes all
 * screens that lie on it, and while a screen covers everything, both rest.
 */
@component('mainViews')
export class mainViews extends Diza {
  private wanted = CITY;

  start(): void {
    Invoke.Event.on(EventKeyEnum.switch_main, this.onSwitch, this);
    Invoke.Event.on(EventKeyEnum.login_succ, this.welcome, this);
    this.show(CITY);
    // A battle may have come between.
    if (Invoke.Net.isLogin()) this.offerQuickMenu();
  }

  private onSwitch(what: string): void {
    if (what === 'basePrefab_opacity_0') this.node.active = false;
    else if (what === 'basePrefab_opacity_255') this.node.active = true;
    else if (what in VIEWS) this.goTo(VIEWS[what]);
  }

  private goTo(view: string): void {
    Invoke.Loader.nodeTopDestroyExcept([]);
    this.show(view);
  }

  private show(view: string): void {
    this.wanted = view;
    if (this.node.getChildByName(view)) this.turnTo(view);
    else if (!Invoke.Loader.isOpenPrefab(pathOf(view))) this.load(view);
  }

  /** The old view stays until the new one has come: should that fail, the player is still somewhere. */
  private load(view: string): void {
    const wait = showWait(`mainViews ${view}`);
    const end = (): void => hideWait(wait);
    const come = (): void => {
      end();
      // Another may have been asked for meanwhile.
      this.turnTo(this.node.getChildByName(this.wanted) ? this.wanted : view);
    };
    Invoke.Loader.loadPrefab(pathOf(view), this.node, come, end);
  }

  private turnTo(view: string): void {
    for (const other of this.node.children) other.active = other.name === view;
    // The music follows the view.
    Invoke.Event.emit(EventKeyEnum.AUTO_BGM_TRIGGER);
  }

  @isComponentValid()
  private welcome(): void {
    Invoke.Event.emit(EventKeyEnum.basePrefab_playAnim);
    this.offerQuickMenu();
  }

  private offerQuickMenu(): void {
    Invoke.Loader.preload(QUICK_MENU, Prefab, (error) => {
      if (error) askAgain(this, error, () => this.offerQuickMenu());
      else if (!Invoke.Loader.isOpenPrefab(QUICK_MENU)) Invoke.Loader.loadPrefab(QUICK_MENU, 'TopNotWait');
    });
  }
}

const pathOf = (view: string): string => `mainScene/prefabs/${view}`;
