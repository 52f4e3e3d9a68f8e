import { execSync } from 'node:child_process';
import { existsSync, globSync, readFileSync, writeFileSync } from 'node:fs';
import { basename } from 'node:path';
import { createCanvas, loadImage } from '@napi-rs/canvas';
import { palette } from '../art/kit.ts';
import { mark } from '../art/mark.ts';
import { settings } from '../src/settings.ts';

const run = (command: string) => execSync(command, { stdio: 'inherit' });

// Makes the Android project, or brings it up to date: what was added to it by hand stays.
run('npm run build');
if (!existsSync('android')) run('cap add android');
run('cap sync android');

const app = 'android/app/src/main';

function change(file: string, edit: (text: string) => string): void {
  writeFileSync(file, edit(readFileSync(file, 'utf8')));
}

// A phone takes a package for newer by its code alone: 2.7.6 is 2007006.
const [major, minor = 0, patch = 0] = settings.version.split('.').map(Number);
change('android/app/build.gradle', (text) =>
  text
    .replace(/versionCode \d+/, `versionCode ${(major * 1000 + minor) * 1000 + patch}`)
    .replace(/versionName ".*"/, `versionName "${settings.version}"`),
);

// The application opens its own links, and may ask where the phone is.
const links = `
            <intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="" />
            </intent-filter>
        </activity>`;
const permissions = `
    <uses-permission android:name="android.permission.ACCESS_COARSE_LOCATION" />
    <uses-permission android:name="android.permission.ACCESS_FINE_LOCATION" />
</manifest>`;
const scheme = /<data android:scheme="[^"]*" \/>/;
change(`${app}/AndroidManifest.xml`, (text) => {
  const whole = scheme.test(text)
    ? text
    : text.replace(/\s*<\/activity>/, links).replace(/\s*<\/manifest>/, permissions);
  return whole.replace(scheme, `<data android:scheme="${settings.phoneScheme}" />`);
});

// Icon and splash screen: the product's mark on its own background.
change(`${app}/res/values/ic_launcher_background.xml`, (text) => text.replace(/#\w{6}/, palette.ink));
change(`${app}/res/values/styles.xml`, (text) =>
  text.replace(
    '<item name="android:background">@drawable/splash</item>',
    `<item name="windowSplashScreenBackground">@color/ic_launcher_background</item>
        <item name="windowSplashScreenAnimatedIcon">@mipmap/ic_launcher_foreground</item>`,
  ),
);

/** How the mark stands in each of the project's pictures. Launchers cut their own shape out of the foreground. */
const looks: Record<string, Parameters<typeof mark>[0]> = {
  'ic_launcher.png': {},
  'ic_launcher_round.png': { corner: 128, scale: 0.8 },
  'ic_launcher_foreground.png': { corner: 0, scale: 0.64 },
  'splash.png': { corner: 0, scale: 0.5 },
};
for (const file of globSync(`${app}/res/*/*.png`)) {
  const look = looks[basename(file)];
  if (!look) continue;
  const { width, height } = await loadImage(file);
  const canvas = createCanvas(width, height);
  const pen = canvas.getContext('2d');
  if (width !== height) {
    pen.fillStyle = palette.ink;
    pen.fillRect(0, 0, width, height);
  }
  const size = Math.min(width, height);
  const picture = await loadImage(Buffer.from(mark({ ...look, size })));
  pen.drawImage(picture, (width - size) / 2, (height - size) / 2);
  writeFileSync(file, canvas.toBuffer('image/png'));
}
