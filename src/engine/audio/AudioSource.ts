import { Component } from '../core/component';
import { engine } from '../core/engine';
import { component } from '../core/registry';
import type { AudioClip } from './AudioClip';
import { type Playback, sound } from './sound';

declare module '../core/node' {
  interface Node {
    readonly $AudioSource: AudioSource;
  }
}

/** How many copies of one sound may run at once, and how many seconds lie between them: others only get louder. */
const MOST_COPIES = 3;
const APART = 0.05;

/**
 * Plays sounds from a node: one clip that can be paused, and any number of short ones over it.
 *
 *     source.clip = clip;
 *     source.loop = true;
 *     source.play();
 */
@component('AudioSource')
export class AudioSource extends Component {
  static readonly settings = ['clip', 'loop', 'volume'];

  clip: AudioClip | null = null;
  loop = false;
  /** Called when the clip has played to its end. */
  onEnd: (() => void) | null = null;
  private loudness = 1;
  private main: Playback | null = null;
  private readonly shots = new Map<AudioClip, Map<Playback, number>>();

  get isPlaying(): boolean {
    return this.main !== null;
  }

  /** 0 to 1. */
  get volume(): number {
    return this.loudness;
  }
  set volume(volume: number) {
    this.loudness = volume;
    if (this.main) this.main.volume = volume;
    for (const copies of this.shots.values()) for (const playback of copies.keys()) playback.volume = volume;
  }

  /** From the beginning. */
  play(): void {
    this.stop();
    if (!this.clip || !this.isValid) return;
    const ended = (): void => {
      if (this.main !== playback) return;
      this.main = null;
      this.onEnd?.();
    };
    const playback = sound.play(this.clip.data, { loop: this.loop, volume: this.loudness, onEnd: ended });
    this.main = playback;
  }

  playOneShot(clip: AudioClip): void {
    const copies = this.shots.get(clip) ?? new Map<Playback, number>();
    const isTogether = [...copies.values()].some((began) => engine.time - began < APART);
    if (copies.size >= MOST_COPIES || isTogether || !this.isValid) return;
    this.shots.set(clip, copies);
    clip.retain();
    const ended = (): void => {
      clip.release();
      copies.delete(playback);
      if (copies.size === 0) this.shots.delete(clip);
    };
    const playback = sound.play(clip.data, { loop: false, volume: this.loudness, onEnd: ended });
    copies.set(playback, engine.time);
  }

  pause(): void {
    this.main?.pause();
  }

  resume(): void {
    this.main?.resume();
  }

  stop(): void {
    this.main?.stop();
    this.main = null;
  }

  onDestroy(): void {
    this.stop();
  }
}
