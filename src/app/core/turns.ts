/** Milliseconds of work after which the browser may paint and answer a tap. */
const turn = 10;

/** Work waits in one of these lines. Nothing is taken from a line while something waits in an earlier one. */
const lines = {
  firstView: new Set<() => void>(),
  afterFirstView: new Set<() => void>(),
  rest: new Set<() => void>(),
};

let nextTurn: ReturnType<typeof setTimeout> | undefined;
let isRunning = false;

/** Whether the caller is part of a piece of work that has its turn. */
export const isInTurn = (): boolean => isRunning;

/**
 * Has a piece of work done soon, together with as many others as the device manages without keeping a tap waiting.
 * Answers what withdraws it.
 */
export function inTurn(line: keyof typeof lines, work: () => void): () => void {
  lines[line].add(work);
  nextTurn ??= setTimeout(takeTurn);
  return () => lines[line].delete(work);
}

/** Lets the browser paint and answer a tap between two long pieces of work. */
export const pause = (): Promise<void> => new Promise((done) => setTimeout(done));

const firstLine = () => Object.values(lines).find(({ size }) => size);

function takeTurn(): void {
  const end = performance.now() + turn;
  isRunning = true;
  try {
    for (let line = firstLine(); line && performance.now() < end; line = firstLine()) {
      const [work] = line;
      line.delete(work);
      work();
    }
  } finally {
    isRunning = false;
    nextTurn = firstLine() && setTimeout(takeTurn);
  }
}
