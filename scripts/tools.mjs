// Runs under any Node from 20 on, such as the machine's own. What it starts finds the project's newer one first on PATH.
import { spawn } from 'node:child_process';
import { existsSync, readdirSync, statSync } from 'node:fs';
import { delimiter, join } from 'node:path';
import { fileURLToPath } from 'node:url';

const root = fileURLToPath(new URL('..', import.meta.url));
const env = { ...process.env, PATH: join(root, 'node_modules/.bin') + delimiter + process.env.PATH };

const started = [];

// What was started here ends with this process, however that is stopped.
process.on('exit', () => started.forEach((child) => child.kill()));
for (const signal of ['SIGINT', 'SIGTERM', 'SIGHUP']) process.on(signal, () => process.exit(1));
// A signal to npm ends npm and its shell, and doesn't reach the script that they run.
const parent = process.ppid;
if (process.env.npm_lifecycle_event) setInterval(() => process.ppid === parent || process.exit(1), 200).unref();

// Elsewhere than on Windows the shell gives way to the command, so that a signal reaches that.
const inPlace = process.platform === 'win32' ? '' : 'exec ';

/** Starts a command of the project; its output is the user's to see. */
export function start(command, more = {}) {
  const child = spawn(inPlace + command, { cwd: root, shell: true, stdio: 'inherit', env: { ...env, ...more } });
  started.push(child);
  return child;
}

/** Runs a command to its end. If it fails, this process ends with its code, or with 1 for a command that was killed. */
export const run = (command, more) =>
  new Promise((done) => {
    start(command, more).on('exit', (code) => (code === 0 ? done() : process.exit(code ?? 1)));
  });

const time = (path) => (existsSync(path) ? statSync(path).mtimeMs : 0);

const newest = (path) =>
  statSync(path).isDirectory() ? Math.max(0, ...readdirSync(path).map((name) => newest(join(path, name)))) : time(path);

export async function install() {
  const installed = join(root, 'node_modules/.package-lock.json');
  if (time(installed) < time(join(root, 'package-lock.json'))) await run('npm ci --loglevel=error');
}

export async function build() {
  const sources = ['src', 'public', 'scripts', 'angular.json', 'ngsw-config.json', 'package-lock.json'];
  const built = time(join(root, 'dist/local/browser/ngsw.json'));
  if (Math.max(...sources.map((name) => newest(join(root, name)))) > built) await run('npm run build:local');
}
