/*
 * Pins the text that `tableFile` and `incFile` produce, blanks and line ends included, and which
 * line number `incFile` answers instead of a file when a calibration can't be read.
 */
import { expect, it } from 'vitest';
import { type Sensor, incFile, tableFile } from './files.ts';

it('writes a table to the byte', () => {
  // The -0 must come out as plain 0, which string conversion does.
  const table = {
    rpms: [800, 1300, 7000],
    loads: [-0, 14.5],
    cells: [
      [45, 0.85, -1],
      [70, 77, 82],
    ],
  };
  // Months count from 0, so 2 is March. Local parts go in and are read back, so the time zone
  // doesn't matter; 13 h becomes an unpadded 1.
  const at = new Date(2024, 2, 5, 13, 7, 9);
  const { name, type, content } = tableFile(table, { name: 'VE', loadAxis: 'fuelload' }, 'https://site.example', at);
  expect([name, type]).toEqual(['VE Table - 2024-03-05-1-07-09.table', 'text/xml;charset=utf-8']);
  expect(content.replaceAll(' ', '·').split('\n')).toEqual([
    '<?xml·version="1.0"·encoding="UTF-8"·standalone="no"?>',
    '····<tableData·xmlns="https://site.example/:table">',
    '····<bibliography·author="Tavrik·Omlen·-·site.example"·company="Kalvenmora"·writeDate="2024-03-05"·/>',
    '····<versionInfo·fileFormat="1.0"/>',
    '····<table·cols="3"·rows="2">',
    '····<xAxis·cols="3"·name="rpm">',
    '·············800·',
    '1300·',
    '7000·',
    '</xAxis>',
    '····<yAxis·name="fuelload"·rows="2">',
    '·············0·',
    '14.5·',
    '</yAxis>',
    '····<zValues·cols="3"·rows="2">',
    '·············45·0.85·-1·',
    '70·77·82·',
    '</zValues>',
    '····</table>',
    '····</tableData>',
    '····',
  ]);
});

// A resistance equal to `ohm` halves the 5 V to 2.500. -17.8 °C is -0.04 °F, hence "-0.0". A line
// holding just a tab is blank and skipped.
it.each<[Sensor['kind'], string, string]>([
  ['Ohm/°C', '2490\t20\n0\t30', '2.500\t68.0\n0.000\t86.0\n'],
  ['Ohm/°C', '2490\t37.5\r\n 2.49e3 \t-17.8\r\n', '2.500\t99.5\n2.500\t-0.0\n'],
  ['Ohm/°C', '2490\t20\n\n\t\r0\t30', '2.500\t68.0\n0.000\t86.0\n'],
  ['Ohm/°F', '2490\n68\n0\n86.0', '2.500\t68\n0.000\t86\n'],
  ['Volt/°C', '4.50\t-40\n02.50\t25', '4.5\t-40.0\n2.5\t77.0\n'],
  ['Volt/°C', '-0.1\t-40', '-0.1\t-40.0\n'],
])('converts a calibration in %s: %j', (kind, calibration, content) =>
  expect(incFile(calibration, { kind, v: 5, ohm: 2490 }, new Date(2024, 11, 25, 0, 7, 9))).toEqual({
    name: 'Custom Inc - 2024-12-25-12-07-09.inc',
    type: 'text;charset=utf-8',
    content,
  }),
);

// Blank lines are skipped but still counted, so the answer is the line's place in the typed text.
it.each([
  ['a header', 'Ohm\tC\n2490\t20', 1],
  ['commas', '2490\t20\n0,30', 2],
  ['spaces', '2490 20\n0 30', 1],
  ['an empty field', '2490\t20\n\n0\t', 3],
  ['a line with half a pair', '2490\t20\n0\n100\t30', 2],
  ['a value without its temperature', '2490\n20\n0\n', 3],
  ['a resistance below 0', '2490\t-20\n-2490\t30', 2],
  ['the same in a list', '2490\n-20\n\n-1\n30', 4],
  ['nothing in it', '\n', 1],
])('makes no file of a calibration with %s, and names the line', (_, calibration, unreadableLine) =>
  expect(incFile(calibration, { kind: 'Ohm/°C', v: 5, ohm: 2490 }, new Date())).toEqual({ unreadableLine }),
);
