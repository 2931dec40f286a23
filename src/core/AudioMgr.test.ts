import { beforeEach, expect, it, vi } from 'vitest';
import { AudioSource, engine, Node } from '@/engine';
import { provideFiles } from '@/engine/assets/files';
import { provideSound, silence } from '@/engine/audio/sound';
import { AudioMgr } from './AudioMgr';

vi.spyOn(console, 'error').mockImplementation(() => {});
let offline = false;
provideFiles({
  async bytes(url) {
    if (offline) throw new Error('offline');
    return new TextEncoder().encode(url);
  },
});

const heard: string[] = [];
const playing = { volume: 1, pause: () => heard.push('pause'), resume: () => heard.push('resume'), stop() {} };
provideSound({
  ...silence,
  decode: async (bytes) => /([^/]+)\.mp3/.exec(new TextDecoder().decode(bytes))![1],
  play(name, { loop, onEnd }) {
    heard.push(name as string);
    if (!loop) setTimeout(onEnd);
    return playing;
  },
});

const audio = AudioMgr.getInstance();
const loaded = () => new Promise((done) => setTimeout(done));

beforeEach(() => {
  const source = () => {
    const node = new Node();
    engine.scene.addChild(node);
    return node.addComponent(AudioSource);
  };
  audio.init(source(), source(), source(), source(), source());
  heard.length = 0;
});

it('speaks only the last line asked for, and none after a stop', async () => {
  audio.playStorySound('line1');
  audio.playStorySound('line2');
  await loaded();
  audio.playStorySound('line3');
  audio.stopStorySound();
  await loaded();
  expect(heard).toEqual(['line2']);
});

it('plays equal effects of one moment once, and none that comes late', async () => {
  for (const name of ['coin', 'coin', 'shot']) audio.playSound(name);
  await loaded();
  audio.playSound('blast');
  engine.step(2);
  await loaded();
  expect(heard).toEqual(['coin', 'shot']);
});

it('keeps the sounds of taps, however seldom they are', async () => {
  audio.playClick('tap');
  audio.playSound('fanfare');
  await loaded();
  await loaded();
  for (let i = 0; i < 4; i++) engine.step(5);
  offline = true;
  audio.playClick('tap');
  audio.playSound('fanfare');
  await loaded();
  offline = false;
  expect(heard).toEqual(['tap', 'fanfare', 'tap']);
});

it('tries a track again that could not be loaded', async () => {
  offline = true;
  audio.playMusic('city');
  await loaded();
  offline = false;
  audio.playMusic('city');
  await loaded();
  expect(heard).toEqual(['city']);
});

it('holds the music back that arrives during a pause', async () => {
  audio.playMusic('arena');
  audio.pauseMusic();
  await loaded();
  audio.playMusic('arena');
  expect(heard).toEqual(['arena', 'pause', 'resume']);
});
