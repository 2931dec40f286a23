import '@/core/EventManager';
import '@/core/SensitiveWordFilter';
import '@/net/HttpHelper';
import { Invoke } from '@/core/services';

/** The application root: `AppMain.Invoke` reaches every manager and store. */
export class AppMain {
  static readonly Invoke = Invoke;
}
