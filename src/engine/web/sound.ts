import { type Playback, type Sound, silence } from '../audio/sound';

/** How long the audio may take to come back, in ms. */
const WAKING = 500;

/** Plays through the page's audio graph, which browsers keep silent until the first touch, and phones during a call. */
export function webSound(): Sound {
  const context = new AudioContext();
  let woken = Number.NEGATIVE_INFINITY;
  // Only the first touch during a call has sounds wait for the audio: with each further one, they would pile up.
  let isWaking = false;
  context.onstatechange = () => {
    isWaking = false;
  };
  const wake = (): void => {
    if (!isWaking) woken = performance.now();
    isWaking = true;
    void context.resume();
  };
  // For some browsers a touch counts only when it ends.
  for (const event of ['pointerdown', 'pointerup', 'keydown']) window.addEventListener(event, wake);
  document.addEventListener('visibilitychange', () => {
    if (document.hidden) void context.suspend();
    else if (woken > 0) wake();
  });

  return {
    decode: (bytes) => context.decodeAudioData(bytes.slice().buffer),
    play(data, options) {
      const { loop, volume, onEnd } = options;
      // Held back, they would all sound at once when the audio comes back.
      const isHalted = context.state !== 'running' && performance.now() - woken > WAKING;
      if (!loop && isHalted) return silence.play(data, options);
      const gain = new GainNode(context, { gain: volume });
      gain.connect(context.destination);
      let node: AudioBufferSourceNode | null = null;
      let began = 0;
      let played = 0;
      const start = (): void => {
        node = new AudioBufferSourceNode(context, { buffer: data as AudioBuffer, loop });
        node.connect(gain);
        node.onended = () => {
          gain.disconnect();
          onEnd();
        };
        began = context.currentTime;
        node.start(0, played % (data as AudioBuffer).duration);
      };
      const halt = (): void => {
        if (!node) return;
        node.onended = null;
        node.stop();
        node = null;
      };
      start();
      const playback: Playback = {
        get volume() {
          return gain.gain.value;
        },
        set volume(value) {
          gain.gain.value = value;
        },
        pause() {
          if (!node) return;
          played += context.currentTime - began;
          halt();
        },
        resume() {
          if (!node) start();
        },
        stop() {
          halt();
          gain.disconnect();
        },
      };
      return playback;
    },
  };
}
