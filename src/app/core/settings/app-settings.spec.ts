/*
 * Checks how AppSettings resolves what the site settings give it: a rooted application path
 * becomes a full address, and a film left unnamed falls back to a shared one.
 */
import { settings } from '../../../settings.ts';
import type { SiteSetting } from '../../services/records/site.ts';
import { AppSettings } from './app-settings.ts';

// Only a single leading slash gets the public address put before it; the pattern's lookahead
// leaves "//files.example/new.apk" whole, since that already names a host.
it.each([
  ['', 'https://site.example/assets/file/Kalvenmora.apk'],
  ['/assets/new.apk', 'https://site.example/assets/new.apk'],
  ['https://files.example/new.apk', 'https://files.example/new.apk'],
  ['//files.example/new.apk', '//files.example/new.apk'],
])('with the site setting "%s" the phone application is offered at %s', (androidApp, address) => {
  const { publicAddress } = settings;
  // `settings` is one object shared by the module's importers; registering this before the change
  // restores it even when the expectation fails.
  onTestFinished(() => void (settings.publicAddress = publicAddress));
  settings.publicAddress = 'https://site.example';
  const appSettings = new AppSettings();
  appSettings.takeSiteSettings({ androidApp } as SiteSetting);
  expect(appSettings.getAndroidApp2()).toBe(address);
});

it('shows the one film that every site has wherever a site setting names none', () => {
  const appSettings = new AppSettings();
  expect(appSettings.RidirIrovDwellVideo()).toBe(settings.videos.otherwise);
  appSettings.takeSiteSettings({ ridirIrovDwellVideo: 'dwell', ridirIrovHpVideo: '' } as SiteSetting);
  expect(appSettings.RidirIrovDwellVideo()).toBe('dwell');
  expect(appSettings.RidirIrovHpVideo()).toBe(settings.videos.otherwise);
});
