/** What an answer says of the request behind it. What it doesn't repeat, or leaves null, stays as it was asked. */
export function asAsked<Request extends object>(request: Request, answer: object | null | undefined): Request {
  const repeated = Object.entries(answer ?? {}).filter(([, value]) => value != null);
  return { ...request, ...Object.fromEntries(repeated) };
}
