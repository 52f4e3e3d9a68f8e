import { appendFileSync } from 'node:fs';
import type { Suite } from '@playwright/test/reporter';
import type { TestModule } from 'vitest/node';

/** Notes for the closing line how many tests passed and failed; serves both test runners. */
export default class Count {
  private suite: Suite | undefined;

  onBegin(_config: unknown, suite: Suite): void {
    this.suite = suite;
  }

  onEnd(): void {
    note(this.suite!.allTests().map((test) => test.outcome() !== 'unexpected'));
  }

  onTestRunEnd(modules: readonly TestModule[]): void {
    note(modules.flatMap((module) => [...module.children.allTests()]).map((test) => test.result().state !== 'failed'));
  }
}

function note(passes: boolean[]): void {
  const passed = passes.filter(Boolean).length;
  if (process.env['TEST_COUNTS']) appendFileSync(process.env['TEST_COUNTS'], `${passed} ${passes.length - passed}\n`);
}
