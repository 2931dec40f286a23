/** One running playback. */
export interface Playback {
  volume: number;
  pause(): void;
  resume(): void;
  stop(): void;
}

export interface PlayOptions {
  loop: boolean;
  volume: number;
  onEnd: () => void;
}

/** How this platform plays sounds. */
export interface Sound {
  decode(bytes: Uint8Array): Promise<unknown>;
  play(data: unknown, options: PlayOptions): Playback;
}

/** Where nothing can be heard, sounds end at once, so that nobody waits for them. */
export const silence: Sound = {
  decode: async () => null,
  play(_data, { loop, volume, onEnd }) {
    if (!loop) queueMicrotask(onEnd);
    return { volume, pause() {}, resume() {}, stop() {} };
  },
};

export let sound = silence;

export function provideSound(own: Sound): void {
  sound = own;
}
