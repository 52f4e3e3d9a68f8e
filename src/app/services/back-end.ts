import { HttpClient } from '@angular/common/http';
import { inject } from '@angular/core';
import { type Observable, map } from 'rxjs';
import { operationAddress, type Operation } from './contract.ts';
import { fillIn } from './unfilled.ts';

type Client<Operations> = {
  readonly [Name in keyof Operations]: Operations[Name] extends Operation<infer Argument, infer Reply>
    ? (...argument: [Argument] extends [void] ? [] : [argument: Argument]) => Observable<Reply>
    : never;
};

/** The base class of a service: one method for each line of its operation table. */
export function backEnd<Operations extends object>(
  service: string,
  operations: Operations,
): new () => Client<Operations> {
  class BackEnd {
    readonly http = inject(HttpClient);
  }
  for (const [name, line] of Object.entries(operations as Record<string, Operation<never, unknown>>)) {
    const ask = ({ http }: BackEnd, argument?: never): Observable<unknown> => {
      const address = `/api/${operationAddress(service, name, line)}`;
      const responseType = line.answers === 'bytes' ? 'blob' : 'json';
      switch (line.send) {
        case 'get':
          return http.request('GET', address, { params: argument, responseType });
        case 'json':
          // JSON has no word for a number that is none.
          return http.request('POST', address, { body: Number.isNaN(argument) ? null : argument, responseType });
        case 'options':
          return http.request('POST', address, { body: { responseType: 'json' }, params: argument, responseType });
        case 'nothing':
          return http.request('POST', address, { responseType });
      }
    };
    const method = function (this: BackEnd, argument?: never): Observable<unknown> {
      return line.answers ? ask(this, argument) : ask(this, argument).pipe(map(fillIn));
    };
    (BackEnd.prototype as unknown as Record<string, unknown>)[name] = method;
  }
  return BackEnd as never;
}
