export * from './atlas';
export * from './fetters';
export * from './gear';
export * from './refit';
export * from './sync';
export * from './unit';
