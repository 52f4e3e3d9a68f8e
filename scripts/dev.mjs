// The product with live reload: the development server passes calls on to the local back end, as proxy.json says.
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
