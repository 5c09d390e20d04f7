/** Where a client-side analytics kit would be called. The native shell sends the events, so there is none. */
export const ThinkAnalytiscUtil = {
  initThinkingSDK(): void {},
  track(_event: string, _properties: string): void {},
};
