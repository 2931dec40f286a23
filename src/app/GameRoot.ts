import { AppMain } from '@/app/AppMain';
import { BattleStateMgr } from '@/battle/BattleStateMgr';
import { AudioMgr } from '@/core/AudioMgr';
import { EventKeyEnum } from '@/core/EventKeyEnum';
import { isComponentValid } from '@/core/GameDecorator';
import { BGMType } from '@/core/SoundsType';
import { component, engine, type Node } from '@/engine';
import '@/ui/clickSounds';
import { Diza } from '@/ui/screens/Diza';
import { UIHelper } from '@/ui/UIHelper';

/** The screens that decide the music, by name; the topmost one wins. */
const TRACKS: Record<string, () => BGMType> = {
  battle3dUI: () =>
    BattleStateMgr.isPvpByScene(BattleStateMgr.getPlayingBattleScene()) ? BGMType.bgm_battlePvp : BGMType.bgm_battlePve,
  embattle: () => BGMType.bgm_battle_ready,
  pvePrefab: () => BGMType.bgm_challenge,
  pvpPrefab: () => BGMType.bgm_arena,
  heroPrefab: () => BGMType.bgm_hero,
};

/** Survives every scene: owns the audio sources and picks the music from what the player is looking at. */
@component('GameRoot')
export class GameRoot extends Diza {
  onLoad(): void {
    // Each visit of the main scene brings a new one; the first has the sources and their music.
    if (engine.scene.children.some((node) => node.persistent && node.getComponent(GameRoot))) {
      this.node.destroy();
      return;
    }
    this.node.persistent = true;
    const {
      _audioSourceMusic,
      _audioSourceSound,
      _audioDubberSourceSound,
      _audioStroyVoiceSound,
      _audioHeroVoiceSound,
    } = this.$ui;
    AudioMgr.getInstance().init(
      _audioSourceMusic.$AudioSource,
      _audioSourceSound.$AudioSource,
      _audioDubberSourceSound.$AudioSource,
      _audioStroyVoiceSound.$AudioSource,
      _audioHeroVoiceSound.$AudioSource,
    );
  }

  onEnable(): void {
    AppMain.Invoke.AudioMgr.resumeMusic(true);
    AppMain.Invoke.AudioMgr.resetSoundVolume();
    // Back from a battle.
    if (this.isStarted) this.updateBGM();
  }

  start(): void {
    AppMain.Invoke.Event.on(EventKeyEnum.AUTO_BGM_TRIGGER, this.updateBGM, this);
    AppMain.Invoke.Event.on(EventKeyEnum.switch_main, this.onEventSwitchMain, this);
    AppMain.Invoke.Event.on(EventKeyEnum.login_succ, this.updateBGM, this);
  }

  @isComponentValid()
  onEventSwitchMain(what: string): void {
    if (what === 'basePrefab_opacity_0' || what === 'basePrefab_opacity_255') this.updateBGM();
  }

  /** In the next frame: the screen that caused it is then in its place. */
  updateBGM(): void {
    engine.nextFrame(() => this.autoBGM());
  }

  playMusic(trackId: BGMType): void {
    AppMain.Invoke.AudioMgr.playMusic(UIHelper.getAudioNameById(trackId));
  }

  @isComponentValid()
  private autoBGM(): void {
    const canvas = engine.scene.getChildByName('Canvas');
    if (AppMain.Invoke.getCurSceneName() !== 'mainScene' || !canvas) return;
    const layer = (name: string): Node | null => canvas.getChildByName(name);
    const login = layer('_nodeLoginLoad')?.children[0];
    if (layer('_nodeBattle3dLoad')?.children.length || login?.active) return;
    const screens = layer('_nodeTop');
    if (!layer('_nodeGuide') || !screens) return;
    const deciding = screens.children.findLast((screen) => screen.name in TRACKS);
    this.playMusic(deciding ? TRACKS[deciding.name]() : this.homeTrack(layer('_baseRoot')));
  }

  private homeTrack(base: Node | null): BGMType {
    if (base?.getChildByName('adventurePrefab')?.active) return BGMType.bgm_adventure;
    return base?.getChildByName('basePrefab')?.active ? BGMType.bgm_home : BGMType.bgm_adventure;
  }
}
