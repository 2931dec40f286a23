import type { BATTLE_MODE, BATTLE_SCENE } from '@/core/BattleGNS';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { battleDataHelper } from '@/player/battleDataHelper';
import type { SavedQueue } from '@/player/EmbattleQueueData';
import { DizaView } from '@/ui/screens/DizaView';
import { showExSkillIcon } from '@/units/ex/exSkillIcon';
import '../embattle/embattleHalo';
import { formationHelper } from '../formationHelper';
import { formationPosHelper } from '../formationPosHelper';
import './formationHero';
import type { FormationCell } from './formationHero';

/** One queue of a saved line-up; `index` counts from 0. */
export interface QueueKey {
  scene: BATTLE_SCENE;
  mode: BATTLE_MODE;
  index: number;
}

/** The grid's slots from the upper left to the lower right: the enemy is at the right. */
export const GRID = [9, 6, 3, 8, 5, 2, 7, 4, 1];
const PAIR = [0, 1];

/** The base of rows that show a saved queue: its units on their slots, and what else it takes into battle. */
export abstract class SavedQueueRow<T extends QueueKey, Info = unknown> extends DizaView<T, Info> {
  protected clicked(): void {}

  protected savedQueue({ scene, mode, index }: QueueKey): SavedQueue | null {
    return battleDataHelper.getBattleData({ scene, mode })[index] ?? null;
  }

  /** Without a formation none of the slots is marked. */
  protected drawQueue(key: QueueKey, queue: SavedQueue | null, formationId: number | null): void {
    showQueueParts(this.$ui, queue);
    const slots = formationId === null ? [] : formationPosHelper.getFormationPosList(formationId);
    const heroIn = (place: number) => {
      const idAlias = queue?.heroIdAliasList[place];
      return idAlias ? formationHelper.getHeroDataByIdAlias(idAlias, key.scene) : null;
    };
    const cells = GRID.map((pos): FormationCell => {
      const place = slots.indexOf(pos);
      return {
        scene: key.scene,
        mode: key.mode,
        queueIdx: key.index,
        pos,
        formationPosIndex: place,
        isFormationPos: place >= 0,
        heroIdAlias: heroIn(place)?.idAlias ?? '',
      };
    });
    const { $ScrollViewE } = this.$ui._scrollviewHero;
    $ScrollViewE.initScrollview(cells, 'formationHero');
    $ScrollViewE.setScrollviewDatas(cells, { cbClick: () => this.clicked() });
    $ScrollViewE.refresh();
    this.$ui._embattleHalo.$embattleHalo.setRaceList(slots.flatMap((_, place) => heroIn(place)?.race ?? []));
  }
}

/** Shows what a queue takes into battle beside its units, on the nodes of the kit's `SavedQueue`. */
export function showQueueParts($ui: Readonly<Record<string, Node>>, queue: Partial<SavedQueue> | null): void {
  const { techId, tacticsType, exSkillList, reinforceIdList } = queue ?? {};
  const load = (path: string) => (icon: Node, id: number) =>
    Invoke.Loader.loadSpriteFrame(`$bundleRes/public/${path}${id}`, icon.$Sprite);
  showPart($ui._iconTech, techId, load('iconEmbattle/openShipCfg/iconTech'));
  showPart($ui._iconTactics, tacticsType, load('img/tacticsIcon/embattleTactics'));
  for (const i of PAIR) {
    showPart($ui[`_iconExSkill${i}`], exSkillList?.[i], (icon, id) => showExSkillIcon(icon.$Sprite, id, 'bz'));
    showPart($ui[`_iconSupport${i}`], reinforceIdList?.[i], (icon, id) =>
      Invoke.Loader.loadSpriteFrame(`mainScene/img/reinforce/icon/${id}`, icon.$Sprite),
    );
  }
}

function showPart(icon: Node, id: number | null | undefined, show: (icon: Node, id: number) => void): void {
  icon.active = Boolean(id);
  // Ships don't cover it.
  icon.parent!.getChildByName('label')!.active = !id;
  if (id) show(icon, id);
}
