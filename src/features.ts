/**
 * Loads what features bring before any screen opens: their texts, what they add to units, and stores, helpers and
 * managers, which register themselves with the login, the pushes and the locator. Screens are loaded with their prefabs.
 */
import.meta.glob(['./**/{*{Bonuses,Data,Helper,Manager,Mgr,Reminder},texts}.ts', '!./{app,core,devtools,engine}/**'], {
  eager: true,
});
