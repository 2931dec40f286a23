export * from './Camera';
export { Collider, type Hit, nearestHit, type Ray } from './Collider';
export { AmbientLight, DirectionalLight, Light } from './Light';
export { Model, type PlayOptions } from './Model';
export { ModelData } from './ModelData';
export { ModelPart } from './ModelPart';
export { World, worldOf } from './World';
