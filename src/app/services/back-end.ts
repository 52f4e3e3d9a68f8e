import { HttpClient } from '@angular/common/http';
import { inject } from '@angular/core';
import type { Observable } from 'rxjs';
import type { Operation } from './contract.ts';

type Client<Operations> = {
  readonly [Name in keyof Operations]: Operations[Name] extends Operation<infer Argument, infer Reply>
    ? (...argument: [Argument] extends [void] ? [] : [argument: Argument]) => Observable<Reply>
    : never;
};

/** The base class of a service: one method for each line of its operation table. */
export function backEnd<Operations extends object>(
  controller: string,
  operations: Operations,
): new () => Client<Operations> {
  class BackEnd {
    readonly http = inject(HttpClient);
  }
  for (const [name, { send, path }] of Object.entries(operations as Record<string, Operation<never, unknown>>)) {
    const address = `/api/${controller}/${path ?? name}`;
    const method = function (this: BackEnd, argument?: never): Observable<unknown> {
      switch (send) {
        case 'get':
          return this.http.get(address, { params: argument });
        case 'json':
          return this.http.post(address, argument);
        case 'options':
          return this.http.post(address, { responseType: 'json' }, { params: argument });
        case 'nothing':
          return this.http.post(address, null);
      }
    };
    Object.defineProperty(BackEnd.prototype, name, { value: method });
  }
  return BackEnd as never;
}
