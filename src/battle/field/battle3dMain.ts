import { EventKeyEnum } from '@/core/EventKeyEnum';
import { Invoke } from '@/core/services';
import { component, engine, type Node } from '@/engine';
import { FormationCfg } from '@/formation/FormationCfg';
import { Diza } from '@/ui/screens/Diza';
import { BattleData } from '../BattleData';
import { BattleInfoMgr } from '../BattleInfoMgr';
import { BattleStateMgr } from '../BattleStateMgr';
import type { battle3dPlay } from '../play/battle3dPlay';
import './battle3dCamera';
import './battle3dMask';

declare module '@/engine/core/node' {
  interface Node {
    readonly $battle3dMain: battle3dMain;
  }
}

const MAPS = '$bundleBattle/battle3dScene/prefabs/battle3dMap/';
const PLAYER = 'battle3dScene/prefabs/battle3dPlay';

/** The screen of a battle: the 3D world with its map and its player, and what lies over them. */
@component('battle3dMain')
export class battle3dMain extends Diza {
  start(): void {
    Invoke.Event.on(EventKeyEnum.battleMain_destroy, () => this.node.destroy(), this);
    this.placeCamera(this.$ui._camera);
    this.fitCamera();
    engine.events.on('resized', this.fitCamera, this);
  }

  /** Windows of all shapes show the whole field. */
  private fitCamera(): void {
    this.$ui._camera.$Camera.fov = this.fov;
  }

  protected get fov(): number {
    return FormationCfg.CAMERA_SRC_FOV;
  }

  protected placeCamera(camera: Node): void {
    camera.position = FormationCfg.CAMERA_SRC_POS;
    camera.rotation = FormationCfg.CAMERA_SRC_ANGLE;
  }

  /** Nobody plays a battle any more, wherever the player has gone. */
  onDestroy(): void {
    engine.events.removeAll(this);
    BattleData.resume();
    BattleStateMgr.setPlayingBattleScene(0);
  }

  loadMap(map = BattleInfoMgr.getMapIdByBattleData()): Promise<unknown> {
    return map ? load(MAPS + map, this.$ui._mapRoot) : Promise.resolve();
  }

  /** Everybody stands there once it has come. */
  async loadPlayer(movesCamera = true): Promise<void> {
    const { _camera, _overlay, _shipEffects } = this.$ui;
    const player: battle3dPlay = (await load(PLAYER, this.$ui._playRoot)).$battle3dPlay;
    player.init(_camera, _overlay);
    player.movesCamera = movesCamera;
    player.shipFollowSkillRoot = _shipEffects!;
    await player.promiseInitBattle();
  }
}

const load = (path: string, parent: Node): Promise<Node> =>
  new Promise((resolve, reject) => {
    Invoke.Loader.loadPrefab(path, parent, resolve, () => {
      // Nobody waits for what was to come to a field that has been left.
      if (parent.isValid) reject(new Error(`"${path}" can't be loaded`));
    });
  });
