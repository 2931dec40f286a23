import { StorageName } from '@/core/Constants';
import { logger } from '@/core/Logger';
import { StorageEx } from '@/core/StorageEx';
import { provide } from '@/core/services';
import { AudioClip, type AudioSource, assets, engine, hold, Need, NodeTouchEvent, whenFree } from '@/engine';

declare module '@/core/services' {
  interface Services {
    AudioMgr: AudioMgr;
  }
}

declare module '@/engine/input/event' {
  interface TouchPoint {
    /** It has made a sound. */
    isHeard?: boolean;
  }
}

const FOLDER = 'audio/';
/** An effect that comes so many seconds after its cause is left out. */
const LATE = 1;

/** Music, effects and voices, each on its own source. A missing sound is logged and skipped. */
export class AudioMgr {
  private static instance: AudioMgr | null = null;

  static getInstance(): AudioMgr {
    AudioMgr.instance ??= new AudioMgr();
    return AudioMgr.instance;
  }

  private music: AudioSource | null = null;
  private effects: AudioSource | null = null;
  private dubber: AudioSource | null = null;
  private story: AudioSource | null = null;
  private heroVoice: AudioSource | null = null;
  /** The track that should be heard, also while it loads. */
  private track = '';
  /** Holds back a track that is still loading. */
  private isPaused = false;
  /** The line that each voice should be heard with, also while it loads. */
  private readonly lines = new Map<AudioSource, string>();
  private readonly clicks = new WeakSet<AudioClip>();

  init(
    music: AudioSource,
    effects: AudioSource,
    dubber: AudioSource,
    story: AudioSource,
    heroVoice: AudioSource,
  ): void {
    this.music = music;
    this.effects = effects;
    this.dubber = dubber;
    this.story = story;
    this.heroVoice = heroVoice;
    this.resetSoundVolume();
  }

  /** The same track goes on where it is; if it was paused, it is resumed. */
  playMusic(name: string | null | undefined): void {
    const source = this.music;
    if (!source || !name) return;
    this.isPaused = false;
    if (name === this.track) {
      source.resume();
      return;
    }
    this.track = name;
    const play = (clip: AudioClip): void => {
      if (this.track !== name || !source.isValid) return;
      // No other track has come meanwhile.
      if (source.isPlaying && source.clip === clip) source.resume();
      else {
        hold(source, clip);
        Object.assign(source, { clip, loop: true });
        source.play();
      }
      if (this.isPaused) source.pause();
    };
    const failed = (): void => {
      // Wanted again, it is tried again.
      if (this.track === name) this.track = '';
    };
    const load = (): void => {
      if (this.track === name) this.load(name, play, failed, Need.later());
    };
    // Nobody waits for music, and least of all for that of a screen already left.
    if (assets.peek(AudioClip, FOLDER + name)) load();
    else void whenFree().then(load);
  }

  pauseMusic(): void {
    this.isPaused = true;
    this.music?.pause();
  }

  resumeMusic(_flag = true): void {
    this.isPaused = false;
    this.music?.resume();
  }

  /** What a touch brings at once is the sound of that touch. */
  playSound(name: string | null | undefined): void {
    if (!name) return;
    const { running } = NodeTouchEvent;
    if (running) running.touch.isHeard = true;
    this.shoot(name);
  }

  /** The common sounds of taps stay loaded: fetched anew, they would lag behind the finger. */
  playClick(name: string): void {
    this.shoot(name, true);
  }

  playDubberSound(name: string | null | undefined): void {
    this.speak(this.dubber, name);
  }

  /** `path` is the unit's id, "/" and the kind of voice. */
  playHeroVoice(path: string | null | undefined): void {
    this.speak(this.heroVoice, path);
  }

  playStorySound(name: string | null | undefined, onEnd?: () => void): void {
    this.stopStorySound();
    this.speak(this.story, name, onEnd);
  }

  stopStorySound(): void {
    if (!this.story) return;
    this.lines.delete(this.story);
    this.story.stop();
  }

  /** Takes over the loudness that the player has chosen, 0 to 1 each. */
  resetSoundVolume(): void {
    const chosen = (key: string): number => {
      const volume = StorageEx.getFloat(key, 1) ?? 1;
      return volume >= 0 && volume <= 1 ? volume : 1;
    };
    const voices = chosen(StorageName.SETTING_DUBBERSOUND);
    if (this.music) this.music.volume = chosen(StorageName.SETTING_MUSIC);
    if (this.effects) this.effects.volume = chosen(StorageName.SETTING_SOUND);
    for (const source of [this.dubber, this.story, this.heroVoice]) if (source) source.volume = voices;
  }

  private shoot(name: string, isClick = false): void {
    const source = this.effects;
    if (!source) return;
    const asked = engine.time;
    this.load(name, (clip) => {
      if (isClick && !this.clicks.has(clip)) this.clicks.add(clip.retain());
      if (engine.time - asked < LATE) source.playOneShot(clip);
    });
  }

  private speak(source: AudioSource | null, name: string | null | undefined, onEnd?: () => void): void {
    if (!source || !name) return;
    this.lines.set(source, name);
    const isWanted = (): boolean => source.isValid && this.lines.get(source) === name;
    this.load(
      name,
      (clip) => {
        if (!isWanted()) return;
        hold(source, clip);
        Object.assign(source, { clip, onEnd: onEnd ?? null });
        source.play();
      },
      () => {
        if (isWanted()) onEnd?.();
      },
    );
  }

  private load(name: string, play: (clip: AudioClip) => void, onFail?: () => void, need = Need.now): void {
    assets.load(AudioClip, FOLDER + name, { need }).then(play, (error) => {
      logger.error('AudioMgr', `${name} can't be played`, error);
      onFail?.();
    });
  }
}

provide('AudioMgr', () => AudioMgr.getInstance());
