import { type HttpEvent, type HttpRequest, HttpResponse } from '@angular/common/http';
import { type Observable, from, map } from 'rxjs';

/** A request that the served page sent while the application's scripts were still on their way. */
interface EarlyAnswer {
  url: string;
  /** Null for requests without one. */
  body: string | null;
  answer: Promise<unknown>;
}

/** The early request's answer, for the first call that asks the same; null when it failed and must be asked again. */
export function takeEarlyAnswer(request: HttpRequest<unknown>): Observable<HttpEvent<unknown> | null> | undefined {
  const page = globalThis as { earlyAnswer?: EarlyAnswer };
  const early = page.earlyAnswer;
  if (!early || early.url !== request.urlWithParams || String(early.body) !== String(request.body)) return undefined;
  delete page.earlyAnswer;
  return from(early.answer).pipe(
    map((body) => (body ? new HttpResponse({ body, status: 200, url: request.url }) : null)),
  );
}
