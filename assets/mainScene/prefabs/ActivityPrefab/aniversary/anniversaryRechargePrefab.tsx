export { default } from '../limitTimeRecharge/limitTimeRechargePrefab';
