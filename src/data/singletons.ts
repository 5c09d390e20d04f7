import { definedClasses, theOne } from '#core/classes';

/** What data asks of singletons above it. The game server and the first screens run without them. */
interface Above {
  AlertManger: {
    showWin(...values: unknown[]): void;
    showWinForLogin(...values: unknown[]): void;
  };
  GuideUtils: { currGuideId: number; loginGuideId: number };
  SoundManager: {
    setBgOn(on: boolean): void;
    setEffectOn(on: boolean): void;
    setBgVolume(volume: number): void;
    setEffectVolume(volume: number): void;
  };
}

/** The one instance, or nothing while its class isn't loaded. */
export const above = <K extends keyof Above>(name: K): Above[K] | undefined =>
  definedClasses().has(name) ? (theOne(name) as Above[K]) : undefined;
