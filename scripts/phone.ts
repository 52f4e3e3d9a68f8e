import { execSync } from 'node:child_process';
import { existsSync, readFileSync, writeFileSync } from 'node:fs';
import { settings } from '../src/settings.ts';

/** Makes or refreshes the Android project in android/, and lets it open the application's own links. */
const run = (command: string) => execSync(command, { stdio: 'inherit' });

run('npm run build');
if (!existsSync('android')) run('cap add android');
run('cap sync android');

const manifest = 'android/app/src/main/AndroidManifest.xml';
const links = `<intent-filter>
                <action android:name="android.intent.action.VIEW" />
                <category android:name="android.intent.category.DEFAULT" />
                <category android:name="android.intent.category.BROWSABLE" />
                <data android:scheme="${settings.phoneScheme}" />
            </intent-filter>
        </activity>`;
const permissions = `<uses-permission android:name="android.permission.ACCESS_COARSE_LOCATION" />
    <uses-permission android:name="android.permission.ACCESS_FINE_LOCATION" />
</manifest>`;
const text = readFileSync(manifest, 'utf8');
if (!text.includes('android:scheme=')) {
  writeFileSync(manifest, text.replace('</activity>', links).replace('</manifest>', permissions));
}
