import type { Page } from '@playwright/test';

interface Bridge {
  openLink?: (link: { url: string }) => void;
}
type Device = { Capacitor: Bridge };

/** Puts the phone application's bridge into the page, as its shell does before any script runs. */
export const insidePhone = (page: Page) =>
  page.addInitScript(() => {
    const bridge: Bridge = {};
    Object.assign(bridge, {
      isNativePlatform: () => true,
      isPluginAvailable: () => false,
      PluginHeaders: [{ name: 'App', methods: [{ name: 'addListener', rtype: 'callback' }] }],
      nativeCallback(_: string, __: string, { eventName }: { eventName: string }, listener: Bridge['openLink']) {
        if (eventName === 'appUrlOpen') bridge.openLink = listener;
        return eventName;
      },
    });
    Object.assign(globalThis, { Capacitor: bridge });
  });

/** Opens a link that leads into the application. The device keeps it until the application listens. */
export async function openLink(page: Page, url: string): Promise<void> {
  await page.waitForFunction(() => (globalThis as unknown as Device).Capacitor.openLink);
  await page.evaluate((url) => (globalThis as unknown as Device).Capacitor.openLink!({ url }), url);
}
