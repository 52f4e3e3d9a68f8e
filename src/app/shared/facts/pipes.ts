/*
 * Lends the shared number and date functions to templates as pure pipes: `transform` is the
 * function itself, so a pipe's arguments are that function's.
 */
import { Pipe, type PipeTransform } from '@angular/core';
import { persianDate, timeOfDay } from '../../rules/dates.ts';
import { rial } from '../../rules/numbers.ts';

@Pipe({ name: 'rial' })
export class RialPipe implements PipeTransform {
  readonly transform = rial;
}

@Pipe({ name: 'persianDate' })
export class PersianDatePipe implements PipeTransform {
  readonly transform = persianDate;
}

@Pipe({ name: 'timeOfDay' })
export class TimeOfDayPipe implements PipeTransform {
  readonly transform = timeOfDay;
}
