/*
 * Draws the outcome of an exam and returns it as a JPEG: a certificate with a seal when it was
 * passed, a plain report when it was not. The fonts are registered as the module loads, before any
 * text is measured. drawCertificate then paints in layers with one shared pen, the frame first,
 * because it covers the whole sheet. The helpers set the colours and font they need themselves, so
 * none relies on what another left on the pen.
 */
import { fileURLToPath } from 'node:url';
import { GlobalFonts, Path2D, createCanvas, type SKRSContext2D as Pen } from '@napi-rs/canvas';
import { encode } from 'uqr';
import { questionCount } from '../../../src/app/rules/exam.ts';
import type { Exam } from '../../store/exams.ts';
import type { Identity } from '../../store/identities.ts';
import { siteAddress } from '../common/site-address.ts';

/** The certificate: an A4 sheet, lying, at 200 dots an inch. */

const [WIDTH, HEIGHT] = [2339, 1654];
const MIDDLE = WIDTH / 2;
const [paper, ink, grey, gold, paleGold, rust] = ['#fdfaf2', '#14202b', '#50606f', '#a9812f', '#e6d3a3', '#c2410c'];

// Each script's file is registered under the script's name. As write lists both names, a glyph
// that the first font lacks is looked up in the second.
for (const script of ['arabic', 'latin']) {
  const font = import.meta.resolve(`@fontsource-variable/vazirmatn/files/vazirmatn-${script}-wght-normal.woff2`);
  GlobalFonts.registerFromPath(fileURLToPath(font), script);
}

const digits = (text: string | number): string => String(text).replace(/\d/g, (digit) => '۰۱۲۳۴۵۶۷۸۹'[Number(digit)]);
/**
 * The Persian locale brings its own calendar and digits, so a date needs no pass through digits.
 * The fixed zone keeps the day independent of the server's: 21:00 UTC is already 00:30 of the next
 * day in Tehran.
 */
const day = new Intl.DateTimeFormat('fa-IR', { dateStyle: 'long', timeZone: 'Asia/Tehran' });

export function drawCertificate(exam: Exam, holder: Identity): Buffer {
  const canvas = createCanvas(WIDTH, HEIGHT);
  const pen = canvas.getContext('2d');
  drawFrame(pen);
  drawEmblem(pen, MIDDLE, 262, 78, rust);
  write(pen, 'آموزشگاه تخصصی مکانیک و تیونینگ کالونمورا', { y: 405, size: 38, weight: 500, color: grey });
  drawStatement(pen, exam, holder);
  drawFacts(pen, exam);
  drawCode(pen, `${siteAddress()}/Degree/${exam.examId}`, 420, 1290);
  if (exam.isPass) drawSeal(pen, WIDTH - 420, 1305);
  return canvas.toBuffer('image/jpeg', 90);
}

function drawStatement(pen: Pen, { isPass, courseName }: Exam, holder: Identity): void {
  const { name, family, fatherName, nationalCode } = holder;
  const outcome = isPass ? 'را با موفقیت گذرانده است.' : 'را به پایان رسانده، ولی نمره‌ی قبولی آن را کسب نکرده است.';
  write(pen, isPass ? 'گواهینامه‌ی قبولی در آزمون' : 'کارنامه‌ی آزمون', { y: 535, size: 98, weight: 800 });
  drawRule(pen, 605, 420);
  write(pen, 'بدین‌وسیله گواهی می‌شود که', { y: 690, size: 42, color: grey });
  write(pen, `${name} ${family}`, { y: 830, size: 118, weight: 800, color: rust });
  write(pen, `فرزند ${fatherName}، با کد ملی ${digits(nationalCode)}، آزمون دوره‌ی`, { y: 930, size: 42, color: grey });
  write(pen, `«${courseName}»`, { y: 1035, size: 68, weight: 700 });
  write(pen, outcome, { y: 1120, size: 42, color: grey });
}

function drawFacts(pen: Pen, { examId, courseId, level, point, startTime }: Exam): void {
  const facts = [
    ['تاریخ آزمون', day.format(new Date(startTime))],
    ['سطح', digits(level)],
    ['نمره', digits(`${point} از ${questionCount(courseId)}`)],
    ['کد آزمون', digits(examId)],
  ];
  const room = 280;
  facts.forEach(([label, value], index) => {
    // Columns run from right to left: index 0 stands at 1169.5 + 420 = 1589.5, index 3 at 749.5.
    // Each but the first gets a dividing line on its right.
    const x = MIDDLE + room * (1.5 - index);
    write(pen, label, { x, y: 1285, size: 30, color: grey });
    write(pen, value, { x, y: 1350, size: 38, weight: 700, room: room - 30 });
    pen.fillStyle = paleGold;
    if (index) pen.fillRect(x + room / 2 - 1, 1250, 2, 120);
  });
}

interface Writing {
  x?: number;
  y: number;
  size: number;
  weight?: number;
  color?: string;
  room?: number;
}

/** Centred on x; a text too long for its room is set smaller. */
function write(pen: Pen, text: string, { x = MIDDLE, y, size, weight = 400, color = ink, room = 1800 }: Writing): void {
  const font = (size: number) => `${weight} ${size}px arabic, latin`;
  Object.assign(pen, { direction: 'rtl', textAlign: 'center', fillStyle: color, font: font(size) });
  pen.fontVariationSettings = `'wght' ${weight}`;
  // Weight and full size are set before measuring, since both change the width. A text 2400 wide
  // in a room of 1800 goes from 118 to 88, rounded down to stay inside; an empty one has width 0,
  // which gives Infinity, and keeps its size.
  pen.font = font(Math.floor(size * Math.min(1, room / pen.measureText(text).width)));
  pen.fillText(text, x, y);
}

function drawFrame(pen: Pen): void {
  const sheet = (inset: number) => [inset, inset, WIDTH - 2 * inset, HEIGHT - 2 * inset] as const;
  pen.fillStyle = ink;
  pen.fillRect(...sheet(0));
  // The braid sways by 26 about 48, so from 22 to 74, and the paper laid from 96 inwards leaves it
  // uncovered.
  drawBraid(pen, 48);
  pen.fillStyle = paper;
  pen.fillRect(...sheet(96));
  stroke(pen, gold, 6, () => pen.rect(...sheet(96)));
  stroke(pen, gold, 2, () => pen.rect(...sheet(122)));
  drawRosette(pen, MIDDLE, HEIGHT / 2, 560, 'rgb(169 129 47 / 0.09)');
  for (const x of [96, WIDTH - 96]) {
    for (const y of [96, HEIGHT - 96]) {
      // These discs hide the corners, where the waves of the braid end; the smaller one on top
      // leaves a gold ring 5 wide.
      disc(pen, x, y, 76, gold);
      disc(pen, x, y, 71, ink);
      drawEmblem(pen, x, y, 50, gold);
    }
  }
}

/** Waves that wind round each other along the four edges, as on a banknote. */
function drawBraid(pen: Pen, inset: number): void {
  for (let phase = 0; phase < 2 * Math.PI; phase += Math.PI / 3) {
    const wave = (along: number) => 26 * Math.sin(along / 22 + phase);
    stroke(pen, gold, 1.4, () => {
      for (const y of [inset, HEIGHT - inset]) trace(pen, 96, WIDTH - 96, 3, (x) => [x, y + wave(x)]);
      for (const x of [inset, WIDTH - inset]) trace(pen, 96, HEIGHT - 96, 3, (y) => [x + wave(y), y]);
    });
  }
}

function drawRosette(pen: Pen, x: number, y: number, radius: number, color: string): void {
  for (let phase = 0; phase < 2 * Math.PI; phase += Math.PI / 4) {
    const at = (angle: number): Point => {
      const reach = radius * (0.82 + 0.18 * Math.sin(12 * angle + phase));
      return [x + reach * Math.cos(angle), y + reach * Math.sin(angle)];
    };
    // Steps of 0.01 do not meet a full turn exactly, so the curve runs slightly past its start;
    // otherwise a small gap would stay open.
    stroke(pen, color, 1.5, () => trace(pen, 0, 2 * Math.PI + 0.01, 0.01, at));
  }
}

/**
 * Both shapes lie about the origin, and the blade reaches 97 from it: hence the scale of radius /
 * 97 in drawEmblem.
 */
const blade = new Path2D('M40 0Q76.3 10.7 67.4 69.8A97 97 0 0 1 20.2 94.9Q52.2 58 30.6 25.7Z');
const hub = new Path2D('M26 0A26 26 0 1 0-26 0A26 26 0 1 0 26 0M11 0L5.5 9.5H-5.5L-11 0L-5.5-9.5H5.5Z');

/** The site's turbine wheel. */
function drawEmblem(pen: Pen, x: number, y: number, radius: number, color: string): void {
  // Moving, scaling and turning add up on the pen; without save and restore, whatever is drawn
  // next would land elsewhere.
  pen.save();
  pen.translate(x, y);
  pen.scale(radius / 97, radius / 97);
  pen.fillStyle = color;
  pen.fill(hub, 'evenodd');
  for (let count = 0; count < 6; count++) {
    pen.rotate(Math.PI / 3);
    pen.fill(blade);
  }
  pen.restore();
}

function drawSeal(pen: Pen, x: number, y: number): void {
  for (let angle = 0; angle < 2 * Math.PI; angle += Math.PI / 16) {
    disc(pen, x + 132 * Math.cos(angle), y + 132 * Math.sin(angle), 15, gold);
  }
  disc(pen, x, y, 136, gold);
  for (const radius of [122, 114]) stroke(pen, paper, 2, () => pen.arc(x, y, radius, 0, 2 * Math.PI));
  drawEmblem(pen, x, y - 28, 56, paper);
  write(pen, 'کالونمورا', { x, y: y + 70, size: 36, weight: 800, color: paper });
}

function drawCode(pen: Pen, address: string, x: number, y: number): void {
  const { data, size } = encode(address, { ecc: 'M', border: 0 });
  // Whole pixels keep the cells sharp and equal: 33 cells get 7 each, which makes the code 231
  // wide, not 240.
  const cell = Math.floor(240 / size);
  const [left, top] = [x, y].map((middle) => Math.round(middle - (size * cell) / 2));
  pen.fillStyle = ink;
  data.forEach((row, down) =>
    row.forEach((isDark, across) => isDark && pen.fillRect(left + across * cell, top + down * cell, cell, cell)),
  );
  write(pen, 'استعلام اصالت', { x, y: y + 180, size: 28, color: grey });
}

function drawRule(pen: Pen, y: number, reach: number): void {
  for (const side of [-1, 1]) {
    stroke(pen, gold, 2, () => trace(pen, 50, reach, 10, (along) => [MIDDLE + side * along, y]));
    disc(pen, MIDDLE + side * 28, y, 5, gold);
  }
  disc(pen, MIDDLE, y, 10, gold);
}

type Point = [x: number, y: number];

function trace(pen: Pen, from: number, to: number, step: number, at: (along: number) => Point): void {
  // The move keeps this line apart from others in the same path, such as the four edges of the
  // braid. The path is neither begun nor stroked here, so call this from within stroke.
  pen.moveTo(...at(from));
  for (let along = from; along <= to; along += step) pen.lineTo(...at(along));
}

function stroke(pen: Pen, color: string, width: number, outline: () => void): void {
  // Without a new path, outlines drawn earlier would be stroked again in this colour.
  Object.assign(pen, { strokeStyle: color, lineWidth: width }).beginPath();
  outline();
  pen.stroke();
}

function disc(pen: Pen, x: number, y: number, radius: number, color: string): void {
  Object.assign(pen, { fillStyle: color }).beginPath();
  pen.arc(x, y, radius, 0, 2 * Math.PI);
  pen.fill();
}
