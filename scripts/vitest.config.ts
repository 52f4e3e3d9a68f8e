import { defineConfig } from 'vitest/config';

export default defineConfig({
  // Lint starts a compiler, which takes its time on a busy machine.
  test: { include: ['scripts/*.spec.ts'], testTimeout: 120_000, reporters: ['default', './scripts/count.ts'] },
});
