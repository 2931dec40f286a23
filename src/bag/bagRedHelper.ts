import { StorageName } from '@/core/Constants';
import { StorageEx } from '@/core/StorageEx';
import { Invoke } from '@/core/services';
import { TimeTool } from '@/core/TimeTool';
import { ReminderProfessionType as Red } from '@/player/ReminderProfessionType';
import { ReminderProxy } from '@/player/ReminderProxy';
import { BagType } from './itemKinds';

const lookedAtKey = (): string => StorageName.FIRSTDAYCHIPCOMPOUND + Invoke.userData.getUserInfo().userId;

/** Chips that can be combined are only worth a hint once a day. */
export function rememberChipCompound(): void {
  StorageEx.set(lookedAtKey(), Invoke.userData.getServerTime());
  ReminderProxy.changeValue(Red.BAGCHIPCOMPOUND, '');
}

function countChipCompounds(): number {
  if (TimeTool.isSameDayByRefresh(StorageEx.getInt(lookedAtKey(), 0))) return 0;
  const { chipData, Chip } = Invoke;
  const materials = chipData.getUnUseChipData2().filter(({ id }) => Chip.GetItemNextLevId(id));
  return materials.length - new Set(materials.map(({ id }) => id)).size;
}

function countWholePieces(): number {
  return Invoke.Bag.peekItemsByBagType(BagType.piece).filter(({ id }) => Invoke.Bag.isEnableUseById(id)).length;
}

ReminderProxy.registerCommand(Red.BagPieceEnableUse, countWholePieces);
ReminderProxy.registerCommand(Red.BAGCHIPCOMPOUND, countChipCompounds);
