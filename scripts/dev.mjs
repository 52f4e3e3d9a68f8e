// The product with live reload: the development server passes calls on to the local back end, as proxy.json says.
import { install, start } from './tools.mjs';

await install();
// What answers to tests is for this machine alone, whatever HOST says.
start('node --watch backend/server.ts', { PORT: '4201', FAULTS: '1', HOST: '' });
start(`ng serve --port ${process.env.PORT ?? 4200}`);
