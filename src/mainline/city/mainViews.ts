import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, hasPrefab } from '@/engine';
import { MAIN_LINE } from '@/player/navigation/areas';
import { Diza } from '@/ui/Diza';
import { openWanted } from '@/ui/openScreen';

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

/** The quick menu stays whatever is opened or closed beneath it. */
const STAYING = 'quickEntryPrefab';

/**
 * The back of the main scene: the city or the adventure, whichever was asked for last. Asking for a view closes all
 * screens that lie on it, and while a screen covers everything, both rest.
 */
@component('mainViews')
export class mainViews extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.switch_main, this.onSwitch, this);
    Invoke.Event.on(EventKeyEnum.login_succ, this.welcome, this);
    this.show(CITY);
  }

  private onSwitch(what: string): void {
    if (what === 'basePrefab_opacity_0') this.node.active = false;
    else if (what === 'basePrefab_opacity_255') this.node.active = true;
    else if (what in VIEWS) this.goTo(VIEWS[what]);
  }

  private goTo(view: string): void {
    if (hasPrefab(pathOf(view))) {
      this.uncover();
      this.show(view);
    } else this.openMainLine();
  }

  /** Without an adventure the map of the main line takes its place. */
  private openMainLine(): void {
    const path = MAIN_LINE.screen!();
    if (!path) return;
    this.uncover();
    openWanted(path, 'TopFullScreen');
  }

  private uncover(): void {
    const { Loader } = Invoke;
    Loader.nodeTopDestroyExcept(Loader.getNodeTop()?.children.filter(({ name }) => name === STAYING) ?? []);
  }

  private show(view: string): void {
    for (const other of this.node.children) other.active = other.name === view;
    // The music follows the view.
    const shown = (): void => void Invoke.Event.emit(EventKeyEnum.AUTO_BGM_TRIGGER);
    if (this.node.getChildByName(view)) shown();
    else Invoke.Loader.loadPrefab(pathOf(view), this.node, shown);
  }

  @isComponentValid()
  private welcome(): void {
    Invoke.Event.emit(EventKeyEnum.basePrefab_playAnim);
  }
}

const pathOf = (view: string): string => `mainScene/prefabs/${view}`;
