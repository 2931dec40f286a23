import { Asset, type AssetFile } from '../assets/asset';
import { files } from '../assets/files';
import { sound } from './sound';

/** A loaded sound. */
export class AudioClip extends Asset {
  static readonly extension = 'mp3';

  constructor(
    /** What this platform plays. */
    readonly data: unknown,
  ) {
    super();
  }

  static async read({ url, need }: AssetFile): Promise<AudioClip> {
    return new AudioClip(await sound.decode(await files.bytes(url, need)));
  }
}
