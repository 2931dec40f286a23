import type { TableJson } from './tables';

/** Texts that come with the code, for what is shown before the configuration is there. Each module adds its own. */
export const CodeLanguageCfg: Record<string, TableJson> = {};
