import { Asset, type AssetFile } from '../assets/asset';

/** A video, which comes over the network while it plays. */
export class VideoClip extends Asset {
  static readonly extension = 'mp4';

  constructor(readonly address: string) {
    super();
  }

  static async read({ url }: AssetFile): Promise<VideoClip> {
    return new VideoClip(url);
  }
}
