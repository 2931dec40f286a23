/** The attributes in their order on the screens: how pictures, texts and the link call them. */
export const TRACKS = [
  { type: 1, picture: 'hp', name: 'hp_max', key: 'add_hp' },
  { type: 2, picture: 'atk', name: 'atk', key: 'add_atk' },
  { type: 3, picture: 'def', name: 'def', key: 'add_def' },
] as const;

export const CLOUD = 'mainScene/prefabs/cloudSyncPrefab/';
export const CLOUD_PICTURES = 'mainScene/img/cloudSyncPrefab/';
