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

/** A decimal number with sign, point and exponent. Nothing at all is 0, anything else NaN. */
const decimal = (text: string): number =>
  /^([+-]?(\d+\.?\d*|\.\d+)(e[+-]?\d+)?)?$/i.test(text.trim()) ? Number(text) : NaN;

/** What the two columns of a calibration hold, and the divider the sensor sits in: `v` volts over `ohm` ohms. */
export interface Sensor {
  kind: 'Ohm/°C' | 'Ohm/°F' | 'Volt/°C';
  v: number;
  ohm: number;
}

/**
 * A temperature sensor's calibration as pairs of volts and °F. Tabs and line ends alike end a field, and the fields
 * alternate between the columns; a last one without a partner is left out.
 */
export function incFile(calibration: string, { kind, v, ohm }: Sensor, at: Date): TextFile {
  const volts = (value: number) => (kind === 'Volt/°C' ? value : ((value / (value + ohm)) * v).toFixed(3));
  const fahrenheit = (value: number) => (kind === 'Ohm/°F' ? value : (1.8 * value + 32).toFixed(1));
  const fields = calibration.split(/\r\n|[\r\n\t]/).map(decimal);
  let content = '';
  for (let next = 0; next + 1 < fields.length; next += 2)
    content += `${volts(fields[next])}\t${fahrenheit(fields[next + 1])}\n`;
  return { name: `Custom Inc - ${stamp(at)}.inc`, type: 'text;charset=utf-8', content };
}
