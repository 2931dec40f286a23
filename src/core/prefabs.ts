import { providePrefabs } from '@/engine';

// Each prefab is a chunk of its own, fetched when it is first opened.
providePrefabs(import.meta.glob(['/assets/**/*.tsx', '!/assets/kit/**', '!/assets/**/*.test.tsx']));
