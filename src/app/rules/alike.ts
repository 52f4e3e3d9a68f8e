/** Whether two plain data hold the same, in the same order: a query or an answer comes anew as another object. */
export const areAlike = (one: unknown, other: unknown): boolean => JSON.stringify(one) === JSON.stringify(other);
