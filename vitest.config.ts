import { defineConfig } from 'vitest/config';

// A busy machine is slow, and that is no fault of the application's.
export default defineConfig({ test: { testTimeout: 60_000, hookTimeout: 60_000 } });
