// The same with live reload: the back end stands behind the development server.
import { install, start } from './tools.mjs';

await install();
const backEnd = start('node --watch backend/server.ts', { PORT: '4201', FAULTS: '1' });
const site = start(`ng serve --port ${process.env.PORT ?? 4200}`);
for (const signal of ['SIGINT', 'SIGTERM']) {
  process.on(signal, () => {
    backEnd.kill();
    site.kill();
  });
}
