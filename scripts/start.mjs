// The product with its local back end, on one address.
import { build, install, start } from './tools.mjs';

await install();
await build();
start(`node backend/server.ts${process.argv.includes('--anew') ? ' --anew' : ''}`);
