export * from './buttons';
export * from './frames';
export * from './layout';
export * from './list';
export * from './question';
export * from './text';
export * from './theme';
export * from './widgets';
