import { type HttpEvent, type HttpRequest, HttpResponse } from '@angular/common/http';
import { type Observable, from, map } from 'rxjs';

/** A request that the served page (src/early.ts) sent while the application's scripts were still on their way. */
interface EarlyAnswer {
  url: string;
  /** Undefined for a GET request. */
  body?: unknown;
  answer: Promise<unknown>;
}

/** The early request's answer, for the first call that asks the same; null when it failed and must be asked again. */
export function takeEarlyAnswer(request: HttpRequest<unknown>): Observable<HttpEvent<unknown> | null> | undefined {
  const page = globalThis as { earlyAnswer?: EarlyAnswer };
  const early = page.earlyAnswer;
  const isAsked = early?.url === request.urlWithParams && asText(early.body) === asText(request.body);
  if (!early || !isAsked) return undefined;
  delete page.earlyAnswer;
  return from(early.answer).pipe(
    map((body) => (body ? new HttpResponse({ body, status: 200, url: request.url }) : null)),
  );
}

const asText = (body: unknown): string => JSON.stringify(body ?? null);
