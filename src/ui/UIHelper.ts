import { AudioMgr } from '@/core/AudioMgr';
import type { BGMType, heroVoiceType, musicType } from '@/core/SoundsType';
import { Invoke } from '@/core/services';
import type { Node } from '@/engine';
import { tween } from '@/engine/tween';
import type { HeroRecord } from '@/units/data/HeroRecord';
import type { heroInfoPrefab } from '@/units/info/heroInfoPrefab';
import type { Diza } from './screens/Diza';
import { openScreen } from './screens/openScreen';

declare module '@/core/tables' {
  interface Tables {
    game_sound: { id: number; audio: string; hero_id: number };
  }
}

const FRAME = 1 / 30;
const HERO_INFO = 'mainScene/prefabs/heroPrefab/heroInfoPrefab';

/** Sounds by their number, units' voices, and the entrance that star-up screens share. */
export class UIHelper {
  /** The record that shows a unit which the player need not own; the heroes set it. */
  static getHandbookHeroData: (heroId: number) => HeroRecord | null = () => null;

  static getAudioNameById(id: musicType | BGMType): string | null {
    const { Config } = Invoke;
    // The first screens are there before the tables.
    return Config.get('game_sound') ? Config.getRowAttr('game_sound', 'id', id, 'audio', true) : null;
  }

  static playAudioById(id: musicType): void {
    AudioMgr.getInstance().playSound(UIHelper.getAudioNameById(id));
  }

  static addButtonClickSound(node: Node, id: musicType): void {
    node.click_sound = UIHelper.getAudioNameById(id) ?? undefined;
  }

  static getHeroDeathVoice(heroId: number | string): string {
    return `${heroId}_battle_hero_death`;
  }

  static getHeroHitVoice(heroId: number | string): string {
    return `${heroId}_battle_hero_hit`;
  }

  static playHeroDeathVoice(heroId: number | string): void {
    AudioMgr.getInstance().playSound(UIHelper.getHeroDeathVoice(heroId));
  }

  static playHeroHitVoice(heroId: number | string): void {
    AudioMgr.getInstance().playSound(UIHelper.getHeroHitVoice(heroId));
  }

  /** Nothing for a unit without a line of that kind. */
  static getHoroVoicePath(heroId: number, voice: heroVoiceType): string | undefined {
    const id = Invoke.Config.getRowAttrByKey2('game_sound', 'hero_id', heroId, 'audio', voice, 'id', true);
    return id ? `${heroId}/${voice}` : undefined;
  }

  static playHeroVoice(heroId: number, voice: heroVoiceType): void {
    AudioMgr.getInstance().playHeroVoice(UIHelper.getHoroVoicePath(heroId, voice));
  }

  static showHeroInfo(heroId: number): void {
    const data = UIHelper.getHandbookHeroData(heroId);
    openScreen<heroInfoPrefab>(HERO_INFO, 'TopFullScreen', { id: heroId, data, type: 1, isOther: true });
  }

  /** The titles, the stars and the content come in one after another. */
  static showStarUpSuccAni(screen: Diza): void {
    const { _titleBg1, _titleBg2, _bgTop, _bgBottom, _nodeStar, _popupContent, _spine } = screen.$ui;
    for (const node of [_titleBg1, _titleBg2, _bgBottom, _bgTop, _nodeStar, _popupContent]) node.active = false;
    const at = (frame: number, show: () => void) => screen.scheduleOnce(show, frame * FRAME);
    const fadeIn = (node: Node, from: number, delay: number, seconds: number): void => {
      node.active = true;
      node.$UIOpacity.opacity = from;
      tween(node.$UIOpacity).delay(delay).to(seconds, { opacity: 255 }).start();
    };

    _spine.$Skeleton.onComplete = ({ animationName }) => {
      if (animationName !== 'stand') _spine.$Skeleton.setAnimation(0, 'stand', true);
    };
    _spine.$Skeleton.setAnimation(0, 'start', false);

    _titleBg1.active = true;
    tween(_titleBg1)
      .delay(7 * FRAME)
      .call(() => _titleBg1.setScale(0.9, 0.9, 0.9))
      .to(5 * FRAME, { scale: 1.065 })
      .to(2 * FRAME, { scale: 1 })
      .start();
    at(12, () => {
      _titleBg1.active = false;
      _titleBg2.active = true;
      fadeIn(_bgTop, 60, 5 * FRAME, 5);
    });
    at(17, () => {
      fadeIn(_nodeStar, 80, 5 * FRAME, 5 * FRAME);
      tween(_nodeStar)
        .to(4 * FRAME, { scale: 1.2 })
        .to(5 * FRAME, { scale: 1 })
        .start();
    });
    at(20, () => fadeIn(_bgBottom, 60, 5 * FRAME, 5));
    at(28, () => fadeIn(_popupContent, 80, 0.1, 5));
  }
}
