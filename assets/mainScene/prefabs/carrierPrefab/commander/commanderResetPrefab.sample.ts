/*
 * Previews the reset dialog for type 0.
 */
import { commanderHelper } from '@/fleet/commander/commanderHelper';
import { commanderResetPrefab } from '@/fleet/commander/wheel/commanderResetPrefab';
import { sample } from '../../../../../tools/preview/sample';
import { studied } from './studied';

/**
 * The list is read inside the callback, because it is to be taken after the fetch has answered.
 */
export default sample((node) =>
  studied(node, () => node.getComponent(commanderResetPrefab)!.setData(commanderHelper.getCommanderListDataByType(0))),
);
