import { appendFileSync } from 'node:fs';
import { relative } from 'node:path';
import type { Suite, TestCase } from '@playwright/test/reporter';
import type { TestModule } from 'vitest/node';

/** A reporter for both test runners: notes for the last lines of `npm test` how its tests went. */
export default class Count {
  private suite: Suite | undefined;

  onBegin(_config: unknown, suite: Suite): void {
    this.suite = suite;
  }

  onEnd(): void {
    const tests = this.suite!.allTests();
    note(
      tests.map((test) => test.outcome() !== 'unexpected'),
      tests.filter(({ results }) => results.length > 1).map(firstFailure),
    );
  }

  onTestRunEnd(modules: readonly TestModule[]): void {
    note(modules.flatMap((module) => [...module.children.allTests()]).map((test) => test.result().state !== 'failed'));
  }
}

/** Where a test stands that was tried twice, and the trace of its first try. */
function firstFailure({ location: { file, line }, title, results }: TestCase): string {
  const trace = results[0].attachments.find(({ name }) => name === 'trace')?.path;
  return `${relative('', file)}:${line} ${title}\n    ${trace ? relative('', trace) : 'no trace'}`;
}

function note(passes: boolean[], triedTwice: string[] = []): void {
  const passed = passes.filter(Boolean).length;
  const line = JSON.stringify({ passed, failed: passes.length - passed, triedTwice });
  if (process.env['TEST_COUNTS']) appendFileSync(process.env['TEST_COUNTS'], `${line}\n`);
}
