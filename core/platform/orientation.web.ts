/** Only phones, and only while a page fills their screen, let it turn the picture. */
async function lock(orientation: 'landscape' | 'portrait'): Promise<void> {
  const screen: ScreenOrientation & { lock?: (orientation: string) => Promise<void> } = window.screen.orientation;
  await screen.lock?.(orientation).catch(() => undefined);
}

export const lockLandscape = (): Promise<void> => lock('landscape');
export const lockPortrait = (): Promise<void> => lock('portrait');
