import { ask, askOr } from '@/net/ask';

const send = (operation: string, data: object, done?: () => void): void =>
  ask(`game.friendHelpHandler.${operation}`, data, done);

/** The requests of friend help; what they change comes with the player record. */
export class friendHelpNet {
  static enter(done?: () => void): void {
    send('enter', {}, done);
  }

  /** Calls back after any answer. */
  static autoRent(bAutoRent: 0 | 1, answered: () => void): void {
    askOr('game.friendHelpHandler.autoRent', { bAutoRent }, answered, answered);
  }

  /** Offers own units to friends. */
  static selectHero(idAlias: string, done?: () => void): void {
    send('selectHero', { idAlias }, done);
  }

  static selectHeroList(idAliasArr: readonly string[], done?: () => void): void {
    send('selectHeroList', { idAliasArr }, done);
  }

  static selectRentHero(fromUserId: number, idAlias: string, done?: () => void): void {
    send('selectRentHero', { fromUserId, idAlias }, done);
  }
}
