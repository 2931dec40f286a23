/*
 * Shows the shared `ChargePage` without passing a `picture` of its own.
 */
import { ChargePage } from './charge';

export default <ChargePage />;
