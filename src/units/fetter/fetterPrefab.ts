import { uniq } from 'es-toolkit';
import { DIAMOND } from '@/core/currency';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { Invoke } from '@/core/services';
import { component, instantiate, type Node, type NodeData } from '@/engine';
import { whenOutdated } from '@/net/missed';
import '@/bag/itemIconGouPrefab';
import '@/bag/itemNum';
import { FullScreen } from '@/ui/screens/FullScreen';
import { openScreen } from '@/ui/screens/openScreen';
import { type FetterGroup, fetterHelper } from './fetterHelper';
import { fetterItem } from './fetterItem';
import { fetterTypeItem } from './fetterTypeItem';

/** The bonds between units: a carousel of groups, and the units of the chosen one. */
@component('fetterPrefab')
export class fetterPrefab extends FullScreen {
  static readonly settings = ['typeItem', 'heroItem'];
  typeItem: NodeData | null = null;
  heroItem: NodeData | null = null;
  private groups: readonly FetterGroup[] = [];
  private group: FetterGroup | null = null;

  start(): void {
    this.$ui._itemNum.$itemNum.setData({ id: DIAMOND });
    Invoke.Event.on(
      EventKeyEnum.FETTERPREFAB,
      (what) => {
        if (what === 'updateShowFetterHero') this.updateShowHeroUI();
      },
      this,
    );
    whenOutdated(this, this.updateShowHeroUI);
    this.initUI();
    fetterHelper.getList(this.updateShowHeroUI, this);
    fetterHelper.receiveLeft();
  }

  private initUI(): void {
    this.groups = Invoke.Config.getRowInfos('heroFetters');
    for (const _ of this.groups) this.$ui._types.addChild(instantiate(this.typeItem!));
    if (this.groups.length > 0) this.onGroup(this.$ui._types.children[0], 0);
  }

  /** The carousel has come to rest at another group. */
  onGroup(_tab: Node, selected: number): void {
    const { _types, _heroes } = this.$ui;
    for (const [i, tab] of _types.children.entries()) {
      tab.getComponent(fetterTypeItem)!.setData(this.groups[i], i, selected);
    }
    const group = this.groups[selected];
    this.group = group;
    _heroes.destroyAllChildren();
    for (const heroId of group.hero_ids) {
      const cell = instantiate(this.heroItem!);
      cell.getComponent(fetterItem)!.setData(heroId);
      _heroes.addChild(cell);
    }
    this.updateCollectProgress();
  }

  /** The state of the bonds has changed. */
  @isComponentValid()
  private updateShowHeroUI(): void {
    for (const cell of this.$ui._heroes.children) cell.getComponent(fetterItem)!.updateUI();
    this.updateCollectProgress();
  }

  private updateCollectProgress(): void {
    // A unit may belong to several groups.
    const all = uniq(this.groups.flatMap(({ hero_ids }) => hero_ids));
    this.$ui._labProgress.$i18nLabel.init('fetter_progress', [fetterHelper.activeOf(all).length, all.length]);
    const { group } = this;
    if (group) this.$ui._rewards.$ScrollViewE.setScrollviewDatas(group.reward, fetterHelper.isCollected(group));
  }

  _onBtnTipsTouchEnd(): void {
    openScreen('mainScene/prefabs/fetterPrefab/fetterTipsPrefab', 'Canvas');
  }
}
