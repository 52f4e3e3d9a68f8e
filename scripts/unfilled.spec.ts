/*
 * Tries fillIn on small answers, then holds its sets of names, lists and texts, against the record
 * files, which are read as plain text. A list or text member missing from its set must be named
 * here as an exception. The comparison works both ways: an exception that no longer applies fails
 * as well.
 */
import { readFileSync, readdirSync } from 'node:fs';
import { expect, it } from 'vitest';
import { fillIn, lists, texts } from '../src/app/services/unfilled.ts';

it('empty lists and texts arrive as such, and every other null stays', () => {
  const line = { name: null, payAgain: null, price: null, createDate: null, addressBackup: null };
  const answer = { status: 'Success', data: { takeEntity: 6, title: null, categoryIds: null, orders: [line] } };
  const filled = { name: '', payAgain: [], price: null, createDate: null, addressBackup: null };
  // The expected value is built from the same answer, so fillIn gets a copy: changes made in place
  // would otherwise show on both sides.
  expect(fillIn(structuredClone(answer))).toEqual({ ...answer, data: { ...answer.data, orders: [filled] } });
  expect(fillIn({ status: 'NotFound', data: null })).toEqual({ status: 'NotFound', data: null });
});

it('knows every list and text of the records, but for these', () => {
  const folder = 'src/app/services/records/';
  const records = readdirSync(folder).map((file) => readFileSync(folder + file, 'utf8'));
  // Site settings keep their defaults instead.
  const members = records
    .map((text) => text.replace(/interface SiteSetting \{[^}]+\}/, ''))
    .flatMap((text) => [...text.matchAll(/^ {2}(\w+)\??: (.+);$/gm)]);
  // Each match holds the whole line, the member's name and its type; the type picks the members,
  // and the names already known drop out.
  const unknown = (type: RegExp, known: Set<string>) =>
    new Set(members.filter(([, name, its]) => type.test(its) && !known.has(name)).map(([, name]) => name));

  const sentOnly = ['courseTags', 'productTags', 'articleTags'];
  expect(unknown(/\[\]/, lists)).toEqual(new Set([...sentOnly, 'categoryIds']));

  const dates = 'createDate lastUpdateDate lastEmailSend startTime endTime limitDate birthDate birthDay';
  const always = 'status email comment answer offCode authority token';
  const sent = 'password videoName OffCode searchText search model msg linkMsg profileUserName targetUserName';
  const elsewhere = 'level ip_address';
  expect(unknown(/^string( \| null)?$/, texts)).toEqual(
    new Set([dates, always, sent, elsewhere].flatMap((names) => names.split(' '))),
  );
});
