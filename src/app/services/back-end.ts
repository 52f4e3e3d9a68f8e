import { HttpClient, HttpContext, HttpContextToken } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { operationAddress, type Operation } from './contract.ts';
import { fillIn } from './unfilled.ts';

type Client<Operations> = {
  readonly [Name in keyof Operations]: Operations[Name] extends Operation<infer Argument, infer Reply>
    ? (...argument: [Argument] extends [void] ? [] : [argument: Argument]) => Observable<Reply>
    : never;
};

/**
 * Whether a page goes on without the answer: the call only reads, or notes a visit, and the page is not about what it reads.
 * The method's name tells, for the back end may have another one in the address.
 */
export const isDispensable = new HttpContextToken(() => false);
const canBeMissed = (name: string): boolean =>
  /^(Admin)?Get|Viewed|Seen$/.test(name) && !/^Get(Course|Product|Article|ProductArticle)DetailById/.test(name);

/** The base class of a service: one method for each line of its operation table. */
export function backEnd<Operations extends object>(
  service: string,
  operations: Operations,
): new () => Client<Operations> {
  class BackEnd {
    readonly http = inject(HttpClient);
  }
  for (const [name, line] of Object.entries(operations as Record<string, Operation<never, unknown>>)) {
    const context = new HttpContext().set(isDispensable, canBeMissed(name));
    const common = { context, responseType: line.answers === 'bytes' ? 'blob' : 'json' } as const;
    const ask = ({ http }: BackEnd, argument?: never): Observable<unknown> => {
      const address = `/api/${operationAddress(service, name, line)}`;
      switch (line.send) {
        case 'get':
          return http.request('GET', address, { ...common, params: argument });
        case 'json':
          // JSON has no word for a number that is none.
          return http.request('POST', address, { ...common, body: Number.isNaN(argument) ? null : argument });
        case 'options':
          return http.request('POST', address, { ...common, body: { responseType: 'json' }, params: argument });
        case 'nothing':
          return http.request('POST', address, common);
      }
    };
    const method = function (this: BackEnd, argument?: never): Observable<unknown> {
      return line.answers ? ask(this, argument) : ask(this, argument).pipe(map(fillIn));
    };
    (BackEnd.prototype as unknown as Record<string, unknown>)[name] = method;
  }
  return BackEnd as never;
}
