import { SecurityContext, inject } from '@angular/core';
import { DomSanitizer } from '@angular/platform-browser';
import { settings } from '../../../../settings.ts';
import { placeholderImages } from '../../../rules/placeholders.ts';
import { hasMarkup } from '../../../rules/texts.ts';
import type { Field } from '../../../shared/fields/field.ts';

/** How the forms of courses, products and articles ask for an item's name, pictures and descriptions. */

export interface Described {
  shortDescription: string;
  description: string;
}

export const nameField = (label: string) =>
  ({ name: 'name', label, required: true, min: 3, max: 200, placeholder: 'عنوان' }) as const;

export const imageBox = { type: 'url', required: true, max: 1_000_000, placeholder: 'https://...' } as const;

/** What is sent where the author chooses no pictures. */
export const imagesInProgress = {
  imageUrl: settings.publicAddress + placeholderImages.imageUrl,
  imageNamePNG: settings.publicAddress + placeholderImages.imageNamePNG,
};

const limits = { required: true, min: 10, max: 1_000_000 };

export const descriptionFields = [
  { group: 'توضیحات', name: 'shortDescription', label: 'توضیحات کوتاه', ...limits, placeholder: 'توضیحات کوتاه...' },
  { name: 'description', label: 'توضیحات اصلی', type: 'html', ...limits, placeholder: 'توضیحات اصلی...' },
] as const satisfies Field<Described>[];

/**
 * In "Baro<MAP", the "<" is a sign: a tag ends, and has an end tag unless its element never has one. With a blank behind it,
 * nothing takes the sign for a tag's beginning.
 */
const withSigns = (text: string): string =>
  text.replace(/<(?=[a-z])(?!(br|col|hr|img|source|track|wbr)\b[^<>]*>)(?!(\w+)\b[^<>]*>.*<\/\2\b)/gis, '< ');

/**
 * Both descriptions as they are sent: what was typed without anything that could run, and what was not as it is stored. Call it
 * where a component builds its fields.
 */
export function descriptionCleaner(stored: () => Described | null | undefined): (typed: Described) => Described {
  const sanitizer = inject(DomSanitizer);
  const clean = (html: string) =>
    hasMarkup(html) ? withLetters(sanitizer.sanitize(SecurityContext.HTML, html) ?? '') : html;
  return ({ shortDescription, description }) => {
    const before = stored();
    return {
      shortDescription:
        shortDescription === before?.shortDescription ? shortDescription : clean(withSigns(shortDescription)),
      description: description === before?.description ? description : clean(description),
    };
  };
}

/** The sanitiser writes every Persian letter as its number. Quotes and the like stay so: they could end an attribute. */
const withLetters = (html: string): string =>
  html.replace(/&#(\d+);/g, (entity, code: string) => (+code > 159 ? String.fromCodePoint(+code) : entity));
