/** A file of the game as a manifest lists it. */
export interface ManifestAsset {
  readonly path: string;
  /** Hexadecimal digest of the downloaded file. */
  readonly md5: string;
  readonly size?: number;
  /** An archive, which the updater unpacks once it is accepted. */
  readonly compressed?: boolean;
}

export interface Manifest {
  readonly version: string;
  /** Folders to look for files in as whole paths, the first first. */
  readonly searchPaths: readonly string[];
}

/** What became of a check or a download. */
export type UpdateEvent =
  | {
      readonly type:
        | 'noLocalManifest'
        | 'noRemoteManifest'
        | 'badRemoteManifest'
        | 'upToDate'
        | 'newVersion'
        | 'finished'
        /** Some files are missing; `retry` fetches them. */
        | 'failed';
    }
  | { readonly type: 'progress'; readonly share?: number; readonly message?: string }
  | { readonly type: 'assetFailed' | 'unpackFailed'; readonly asset?: string; readonly message?: string };

export interface UpdaterSetup {
  /** Where downloaded files go. */
  readonly storagePath: string;
  /** Most downloads at the same time; the shell's own choice without it. */
  readonly atOnce?: number;
  /** Negative when the second version is the newer one. */
  compareVersions(local: string, remote: string): number;
  /**
   * Whether the server's manifest may be followed, given its bytes and those of the file beside it that has ".sig" after
   * the same name; else it counts as one that can't be read.
   */
  acceptsManifest(content: Uint8Array, signature: Uint8Array): boolean;
  /** Whether a downloaded file may be taken; others count as failed downloads. */
  accepts(file: string, asset: ManifestAsset): boolean;
}

/** Compares the installed files with those of the server and fetches what changed. */
export interface AssetUpdater {
  /** That of the installed files; after an update that of the new ones. Null until it is loaded. */
  readonly localManifest: Manifest | null;
  onEvent: ((event: UpdateEvent) => void) | null;
  /** Leaves `localManifest` null if the file can't be read. */
  loadLocalManifest(path: string): void;
  check(): void;
  update(): void;
  retry(): void;
}

/** The device's files, as far as the game may touch them. */
export interface DeviceFiles {
  /** A folder that the game may write to, with a slash at its end. */
  readonly writablePath: string;
  /** Where files of the game are looked for, in this order. */
  searchPaths: readonly string[];
  hasFolder(path: string): boolean;
  removeFolder(path: string): void;
  read(path: string): Uint8Array;
  /** Forgets what was downloaded from bundles. */
  clearDownloads(): void;
}

declare global {
  interface NativeShell {
    files?: DeviceFiles;
    createUpdater?(setup: UpdaterSetup): AssetUpdater;
  }
}

export const deviceFiles = (): DeviceFiles | undefined => globalThis.nativeShell?.files;

/** Nothing where the shell can't update its files: browsers and mini games are always new. */
export const createUpdater = (setup: UpdaterSetup): AssetUpdater | undefined =>
  globalThis.nativeShell?.createUpdater?.(setup);
