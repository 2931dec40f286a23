import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component } from '@/engine';
import { Help } from '@/ui/overlays/Help';
import { FullScreen } from '@/ui/screens/FullScreen';

interface Page {
  readonly button: string;
  readonly root: string;
  readonly prefab: string;
}
type PageName = 'match' | 'rankLocal' | 'rank';

/** An arena's own screen: its match page, and its rankings, each of which loads when it is first looked at. */
abstract class ArenaScreen extends FullScreen {
  protected abstract readonly pages: Readonly<Record<PageName, Page>>;
  protected abstract readonly help: readonly [title: string, text: string];
  private selectTabName: PageName = 'match';

  /** May come before the start or later. */
  setSelectTab(name: PageName): void {
    this.selectTabName = name;
    this.updateUI();
  }

  start(): void {
    this.updateUI();
  }

  @isComponentValid()
  updateUI(): void {
    if (!this.isStarted) return;
    this.$ui[this.pages[this.selectTabName].button].$Toggle.isChecked = true;
    this.showPage(this.selectTabName);
  }

  private showPage(shown: PageName): void {
    this.selectTabName = shown;
    for (const [name, { root, prefab }] of Object.entries(this.pages)) {
      const node = this.$ui[root];
      node.active = name === shown;
      if (name === shown) Invoke.Loader.loadPrefabOnce(prefab, node);
    }
  }

  _onBtnMatchTouchEnd(): void {
    this.showPage('match');
  }

  _onBtnRankLocalTouchEnd(): void {
    this.showPage('rankLocal');
  }

  _onBtnRankTouchEnd(): void {
    this.showPage('rank');
  }

  _onBtnHelpTouchEnd(): void {
    const [strTitle, strText] = this.help;
    Help.show({ strTitle, isI18nTitle: true, strText, isI18nText: true });
  }
}

const pagesOf = (arena: string): Record<PageName, Page> => {
  const prefab = `mainScene/prefabs/${arena}/${arena}`;
  return {
    match: { button: '_btnMatch', root: '_rootMatch', prefab: `${prefab}Match` },
    rankLocal: { button: '_btnRankLocal', root: '_rootRankLocal', prefab: `${prefab}RankLocal` },
    rank: { button: '_btnRank', root: '_rootRank', prefab: `${prefab}Rank` },
  };
};

@component('pvpTop')
export class pvpTop extends ArenaScreen {
  protected readonly pages = pagesOf('pvpTop');
  protected readonly help = ['pvp_top_name', 'pvp_top_tips'] as const;
}

@component('pvpPeak')
export class pvpPeak extends ArenaScreen {
  protected readonly pages = pagesOf('pvpPeak');
  protected readonly help = ['5_pvpPeakHelp_1', '5_pvpPeakHelp_2'] as const;
}
