import '@/core/ConfigManager';
import { Invoke } from '@/core/services';
import { component, type Node } from '@/engine';
import { DizaView } from '@/ui/screens/DizaView';
import { openWanted } from '@/ui/screens/openScreen';

declare module '@/core/tables' {
  interface Tables {
    /** What fills the bars of a source of combat. */
    fraction_max: { id: number; value: number };
  }
}

/** What a unit's combat comes from. */
export interface CombatSource {
  type: keyof typeof SCREENS;
  /** A text key. */
  title: string;
  /** Of table `fraction_max`. */
  id: number;
  idAlias: string;
  data: {
    combat?: number;
    /** How many players have less. */
    surpassPercent?: number;
    /** What the best player has. */
    highestCombat?: number;
  };
}

const UNITS = 'varkonPrefab/varkonPrefab';

type Opened = (screen: Node, idAlias: string) => void;

/** Calls a method of the screen's own component. */
const call =
  (name: string, method: string, ...args: unknown[]): Opened =>
  (screen) =>
    (screen.getComponent(name) as unknown as Record<string, (...args: unknown[]) => void>)[method](...args);

const research =
  (view: 'develop' | 'atlas'): Opened =>
  (screen, idAlias) =>
    call('varkonPrefab', 'openResearchUI', idAlias, view)(screen, idAlias);

/** Where the player raises each source. */
const SCREENS = {
  heroLevelCombat: [UNITS, research('develop')],
  equipCombat: [UNITS, research('develop')],
  atlasCombat: [UNITS, research('atlas')],
  commandKnowledgeCombat: ['carrierPrefab/commander/knowledgePrefab'],
  syncCombat: ['syncDataPrefab/syncDataPrefab', call('syncDataPrefab', 'setData', 1)],
  fettersCombat: ['handbookPrefab/handbookPrefab'],
  pilotCombat: ['pilotPrefab/pilotPrefab'],
  exSkillCombat: ['varkonExPrefab/varkonExPrefab'],
} as const satisfies Record<string, readonly [path: string, opened?: Opened]>;

/** How much of a unit's combat comes from one source, compared with other players, and the way to more of it. */
@component('recommendedHeroRoadItem')
export class recommendedHeroRoadItem extends DizaView<CombatSource> {
  protected show({ type, title, id, data }: CombatSource): void {
    const { _imgType, _labTitle, _labScore, _labPercent, _barOwn, _barBest } = this.$ui;
    const { combat = 0, surpassPercent = 0, highestCombat = 0 } = data;
    Invoke.Loader.loadSpriteFrame(`mainScene/img/recommendedLineup/${type}`, _imgType.$Sprite);
    _labTitle.$i18nLabel.init(title);
    _labScore.$i18nLabel.init('HreoUp_05', [Math.round(combat)]);
    _labPercent.$i18nLabel.init('HreoUp_06', [`${surpassPercent}%`]);
    const full = Invoke.Config.getRowAttr('fraction_max', 'id', id, 'value') || Number.POSITIVE_INFINITY;
    _barOwn.$ProgressBar.progress = combat / full;
    _barBest.$ProgressBar.progress = highestCombat / full;
  }

  _onBtnUpTouchEnd(): void {
    const { type, idAlias } = this.data!;
    const [path, opened]: readonly [string, Opened?] = SCREENS[type];
    openWanted(`mainScene/prefabs/${path}`, 'TopFullScreen', (screen) => opened?.(screen, idAlias));
  }
}
