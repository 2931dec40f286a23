import { DIAMOND, GOLD } from '@/core/currency';
import { component, TOGGLED } from '@/engine';
import '@/bag/itemNum';
import { TooltipText } from '@/ui/overlays/TooltipText';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openWanted } from '@/ui/screens/openScreen';
import { PanelPlace } from '@/ui/widgets/PanelPlace';
import { AltarTab } from './AltarTab';
import './heroAltarFallback';
import './heroAltarRebirth';

const SCREENS = 'mainScene/prefabs/';
const TABS = [1, 2, 3, 4];
/** What the tabs show; that of the last one is still to come. */
const CONTENTS = ['assemblingPrefab/assemblingPrefab', 'heroAltar/heroAltarRebirth', 'heroAltar/heroAltarFallback'];

/** The altar: units are taken apart here, or taken back to their first level or star. */
@component('heroAltar')
export class heroAltar extends FullScreen {
  private readonly content = new PanelPlace();
  private tab = 1;
  private idAlias: string | null = null;

  static show(tab?: number | null, opened?: (() => void) | null, idAlias?: string | null): void {
    openWanted(`${SCREENS}heroAltar/heroAltar`, 'TopFullScreen', (node) => {
      if (!tab) return;
      opened?.();
      const altar = node.getComponent(heroAltar)!;
      altar.idAlias = idAlias ?? null;
      altar.choose(tab);
    });
  }

  start(): void {
    this.$ui._itemNumGold.$itemNum.setData({ id: GOLD });
    this.$ui._itemNumDiamond.$itemNum.setData({ id: DIAMOND });
    for (const tab of TABS) this.$ui[`_toggle${tab}`].on(TOGGLED, () => this.choose(tab));
    this.choose(this.tab);
  }

  private choose(tab: number): void {
    const path = CONTENTS[tab - 1];
    if (path) this.tab = tab;
    else TooltipText.i18nShow('3_pvpPrefab3');
    if (!this.isStarted) return;
    this.$ui[`_toggle${this.tab}`].$Toggle.isChecked = true;
    if (path) this.load(path);
  }

  private load(path: string): void {
    this.content.show(SCREENS + path, this.$ui._content, (node) => {
      const { idAlias } = this;
      if (idAlias) node.getComponent(AltarTab)?.setSelectData(idAlias);
      this.idAlias = null;
    });
  }
}
