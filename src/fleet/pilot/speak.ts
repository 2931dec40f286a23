import { sample } from 'es-toolkit';
import { AudioMgr } from '@/core/AudioMgr';

/** Says one of a pilot's lines, each as likely as the others; "0" has none. */
export function speak(voices = '0'): void {
  if (voices === '0') return;
  const all = voices.split(',');
  AudioMgr.getInstance().playDubberSound(sample(all));
}
