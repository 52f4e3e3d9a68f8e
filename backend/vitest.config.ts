import { defineConfig } from 'vitest/config';

export default defineConfig({
  test: { include: ['backend/**/*.spec.ts'], reporters: ['default', './scripts/count.ts'] },
});
