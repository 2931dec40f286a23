import type { HubPanel } from './hubPanel';

const files = import.meta.glob<HubPanel>('/src/**/*.hub.ts', { eager: true, import: 'default' });

export const hubPanels = (): readonly HubPanel[] => Object.values(files);

/** That of a prefab's name, which is also its component's. */
export const nameOf = ({ path }: HubPanel): string => path.slice(path.lastIndexOf('/') + 1);
