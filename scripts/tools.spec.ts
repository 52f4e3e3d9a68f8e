import { spawn } from 'node:child_process';
import { once } from 'node:events';
import { expect, it } from 'vitest';

it('what a command of the project has started ends when somebody stops npm', { timeout: 20_000 }, async () => {
  const server = `node -e "console.log('started'); setTimeout(() => {}, 60_000)"`;
  const script = `import { start } from './scripts/tools.mjs'; start(${JSON.stringify(server)});`;
  // npm runs a script in a shell, and passes a signal on to that alone.
  const npm = spawn('node --input-type=module -e "$SCRIPT"; exit', {
    shell: true,
    env: { ...process.env, SCRIPT: script, npm_lifecycle_event: 'start' },
    stdio: ['ignore', 'pipe', 'inherit'],
  });
  expect(String(await once(npm.stdout, 'data'))).toBe('started\n');
  npm.kill();
  // Its output closes with the last process that could write there.
  await once(npm, 'close');
});
