/** The phone's plug-ins in one chunk of their own. */
export { App } from '@capacitor/app';
export { Directory, Filesystem } from '@capacitor/filesystem';
export { Geolocation } from '@capacitor/geolocation';
export { Motion } from '@capacitor/motion';
export { Share } from '@capacitor/share';
export { SplashScreen } from '@capacitor/splash-screen';
export { StatusBar, Style } from '@capacitor/status-bar';
export { TextToSpeech } from '@capacitor-community/text-to-speech';
