/*
 * While a script works, the browser neither paints nor answers a tap. So the drawing of a page is cut into pieces that
 * are done "in turn": a few of them, then the browser has its chance, then the next few.
 */

/** How many milliseconds of work are done at a time. */
const turn = 10;

/** The pieces that wait. Nothing is taken from a queue while something waits in an earlier one. */
const queues = {
  firstView: new Set<() => void>(),
  afterFirstView: new Set<() => void>(),
  rest: new Set<() => void>(),
};

let nextTurn: ReturnType<typeof setTimeout> | undefined;
let isRunning = false;

/** Whether the caller is part of a piece that is being done in turn. */
export const isInTurn = (): boolean => isRunning;

/**
 * Has a piece of work done soon, together with as many others as the device manages without keeping a tap waiting.
 * Answers a function that withdraws it.
 */
export function inTurn(queue: keyof typeof queues, work: () => void): () => void {
  queues[queue].add(work);
  nextTurn ??= setTimeout(takeTurn);
  return () => queues[queue].delete(work);
}

/** Lets the browser paint and answer a tap between two long pieces of work. */
export const pause = (): Promise<void> => new Promise((done) => setTimeout(done));

const firstQueue = () => Object.values(queues).find(({ size }) => size);

function takeTurn(): void {
  const end = performance.now() + turn;
  isRunning = true;
  try {
    for (let queue = firstQueue(); queue && performance.now() < end; queue = firstQueue()) {
      const [work] = queue;
      queue.delete(work);
      work();
    }
  } finally {
    isRunning = false;
    nextTurn = firstQueue() && setTimeout(takeTurn);
  }
}
