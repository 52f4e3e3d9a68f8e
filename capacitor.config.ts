import type { CapacitorConfig } from '@capacitor/cli';

const config: CapacitorConfig = {
  appId: 'example.kalvenmora.app',
  appName: 'کالونمورا',
  webDir: 'dist/host/browser',
  // The application hides the splash screen itself once it is ready.
  plugins: { SplashScreen: { launchAutoHide: false, backgroundColor: '#14202b' } },
};

export default config;
