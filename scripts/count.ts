import { appendFileSync } from 'node:fs';
import type { Suite } from '@playwright/test/reporter';
import type { TestModule } from 'vitest/node';

/** A reporter for both test runners: notes how many tests passed and failed, for the last line of `npm test`. */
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
