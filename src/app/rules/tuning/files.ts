import type { TuningTable } from './table.ts';

export interface TextFile {
  name: string;
  type: string;
  content: string;
}

const two = (value: number) => String(value).padStart(2, '0');
const day = (at: Date) => `${at.getFullYear()}-${two(at.getMonth() + 1)}-${two(at.getDate())}`;
const stamp = (at: Date) => `${day(at)}-${at.getHours() % 12 || 12}-${two(at.getMinutes())}-${two(at.getSeconds())}`;

/** What a table is called in its file's name, and what tuning software calls its load axis. */
export interface TableKind {
  name: string;
  loadAxis: string;
}

/** A table as tuning software imports it; every blank is part of the format. `site` is the site's own address. */
export function tableFile({ rpms, loads, cells }: TuningTable, kind: TableKind, site: string, at: Date): TextFile {
  const size = `cols="${rpms.length}" rows="${loads.length}"`;
  const lines = (values: readonly unknown[]) => values.map((value) => `${value} \n`).join('');
  const content = `<?xml version="1.0" encoding="UTF-8" standalone="no"?>
    <tableData xmlns="${site}/:table">
    <bibliography author="Tavrik Omlen - ${new URL(site).hostname}" company="Kalvenmora" writeDate="${day(at)}" />
    <versionInfo fileFormat="1.0"/>
    <table ${size}>
    <xAxis cols="${rpms.length}" name="rpm">
             ${lines(rpms)}</xAxis>
    <yAxis name="${kind.loadAxis}" rows="${loads.length}">
             ${lines(loads)}</yAxis>
    <zValues ${size}>
             ${lines(cells.map((row) => row.join(' ')))}</zValues>
    </table>
    </tableData>
    `;
  return { name: `${kind.name} Table - ${stamp(at)}.table`, type: 'text/xml;charset=utf-8', content };
}

/** A decimal number with sign, point and exponent; anything else is NaN. */
const decimal = (text: string): number =>
  /^[+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?$/i.test(text.trim()) ? Number(text) : NaN;

/** What the two columns of a calibration hold, and the divider the sensor sits in: `v` volts over `ohm` ohms. */
export interface Sensor {
  kind: 'Ohm/°C' | 'Ohm/°F' | 'Volt/°C';
  v: number;
  ohm: number;
}

/**
 * The fields of a calibration: two on each line, or one. Of any other line only its number is answered, and of one with a
 * resistance below 0: to guess what it means would give an engine false temperatures.
 */
function fieldsOf(calibration: string, kind: Sensor['kind']): number[] | { unreadableLine: number } {
  const lines = calibration
    .split(/\r\n|[\r\n]/)
    .map((text, index) => ({ number: index + 1, isBlank: !text.trim(), fields: text.split('\t').map(decimal) }))
    .filter(({ isBlank }) => !isBlank);
  const isList = lines.every(({ fields }) => fields.length === 1);
  const wrong = lines.find(({ fields }, line) => {
    const isResistance = kind !== 'Volt/°C' && (!isList || line % 2 === 0);
    return fields.length !== (isList ? 1 : 2) || !fields.every(Number.isFinite) || (isResistance && fields[0] < 0);
  });
  if (wrong) return { unreadableLine: wrong.number };
  const fields = lines.flatMap((line) => line.fields);
  return fields.length && fields.length % 2 === 0 ? fields : { unreadableLine: lines.at(-1)?.number ?? 1 };
}

/** A temperature sensor's calibration as pairs of volts and °F. */
export function incFile(
  calibration: string,
  { kind, v, ohm }: Sensor,
  at: Date,
): TextFile | { unreadableLine: number } {
  const volts = (value: number) => (kind === 'Volt/°C' ? value : ((value / (value + ohm)) * v).toFixed(3));
  const fahrenheit = (value: number) => (kind === 'Ohm/°F' ? value : (1.8 * value + 32).toFixed(1));
  const fields = fieldsOf(calibration, kind);
  if ('unreadableLine' in fields) return fields;
  let content = '';
  for (let next = 0; next < fields.length; next += 2)
    content += `${volts(fields[next])}\t${fahrenheit(fields[next + 1])}\n`;
  return { name: `Custom Inc - ${stamp(at)}.inc`, type: 'text;charset=utf-8', content };
}
