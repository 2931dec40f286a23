import { Invoke } from '@/core/services';
import { ask } from '@/net/ask';
import { afterLogin } from '@/net/loginSteps';
import { askForPower, totalCombat } from '@/units/growth/combat';
import type { CarrierTacticsInfo } from './carrierData';

/** Runs on its receiver, and only after a success. */
type Done<T = void> = (result: T) => void;
type Tactics = Partial<CarrierTacticsInfo>;

/**
 * The requests of the ship and its tactics. By the time a callback runs the stores have the new state: that of the
 * ship comes as a push before the reply, that of the tactics in the reply.
 */
export class carrierHelper {
  // ---- Captain and ship

  static upStep(done: Done, receiver?: object): void {
    ask('game.currencyHandler.upStep', {}, () => done.call(receiver));
  }

  static carrierUpgradeShip(upLevel: number, done: Done<unknown>, receiver?: object): void {
    askForPower(totalCombat, 'game.shipHandler.upgradeShip', { upLevel }, (result) => done.call(receiver, result));
  }

  // ---- Techs

  static carrierOpenSkillLock(techId: number, pos: number, skillId: number, done: Done, receiver?: object): void {
    ask('game.shipHandler.openSkillLock', { techId, pos, skillId }, () => done.call(receiver));
  }

  static carrierSetTechSkill(techId: number, skillId: number, done: Done, receiver?: object): void {
    ask('game.shipHandler.setTechSkill', { techId, skillId }, () => done.call(receiver));
  }

  static carrierOpenTechLock(techId: number, done: Done, receiver?: object): void {
    ask('game.shipHandler.openTechLock', { techId }, () => done.call(receiver));
  }

  static carrierSetTechId(techId: number, done: Done, receiver?: object): void {
    ask('game.shipHandler.setTechId', { techId }, () => done.call(receiver));
  }

  static changeMode(data: { techId: number; mode: number }, done: Done<unknown>, receiver?: object): void {
    ask('game.shipHandler.changeMode', data, (result) => done.call(receiver, result));
  }

  /** `list` has the floors of the active skills in the order of their casts. Calls back after any answer. */
  static changeSkillSort(data: { techId: number; list: number[] }, answered: () => void): void {
    Invoke.Net.request('game.shipHandler.changeSkillSort', data, answered);
  }

  // ---- Tactics

  static carrierTacticsList(done?: Done<Tactics>, receiver?: object): void {
    requestTactics('list', {}, done, receiver);
  }

  static carrierTacticsOpen(tacticsId: number, done?: Done<Tactics>, receiver?: object): void {
    requestTactics('open', { tacticsId }, done, receiver);
  }

  static carrierTacticsSetTactics(tacticsId: number, done?: Done<Tactics>, receiver?: object): void {
    requestTactics('setTactics', { tacticsId }, done, receiver);
  }

  static carrierTacticsUpgrade(tacticsId: number, upLevel: number, done?: Done<Tactics>, receiver?: object): void {
    requestTactics('upgrade', { tacticsId, upLevel }, done, receiver);
  }

  /** Puts the tactic back to level 1 and returns what its levels have cost. */
  static carrierTacticsRefUpgrade(tacticsId: number, done?: Done<Tactics>, receiver?: object): void {
    requestTactics('refUpgrade', { tacticsId }, done, receiver);
  }
}

function requestTactics(action: string, data: object, done?: Done<Tactics>, receiver?: object): void {
  ask<Tactics>(`game.tacticsHandler.${action}`, data, (result) => {
    Invoke.carrierData.setCarrierTacticsInfo(result ?? {});
    done?.call(receiver, result);
  });
}

afterLogin(5, () => carrierHelper.carrierTacticsList());
