import sanitize from 'sanitize-html';
import { hasMarkup } from '../../../src/app/rules/texts.ts';
import { isAddress } from './checks.ts';

const colour = [/^#[\da-f]{3,8}$/i, /^rgba?\([\d\s,.%]+\)$/];

const allowed: sanitize.IOptions = {
  allowedTags: [...sanitize.defaults.allowedTags, 'img', 'del', 'ins'],
  allowedAttributes: {
    '*': ['dir', 'style'],
    a: ['href', 'target', 'rel'],
    img: ['src', 'alt', 'width', 'height'],
    li: ['data-list'],
    td: ['colspan', 'rowspan'],
    th: ['colspan', 'rowspan'],
  },
  // The editor's own classes only: those of the application could lay a text over the page.
  allowedClasses: { '*': ['ql-*'] },
  allowedStyles: {
    '*': {
      color: colour,
      'background-color': colour,
      'text-align': [/^(left|right|center|justify)$/],
      direction: [/^(ltr|rtl)$/],
    },
  },
  allowedSchemes: ['http', 'https', 'mailto', 'tel'],
  allowedSchemesByTag: { img: ['http', 'https', 'data'] },
  allowProtocolRelative: false,
  exclusiveFilter: ({ tag, attribs: { src = '' } }) =>
    tag === 'img' && !isAddress(src) && !/^data:image\/(png|jpeg|gif|webp);base64,/.test(src),
};

/** HTML as it may be stored: text with its formatting, links and pictures, and nothing that runs. */
export const safeHtml = (html: string): string => (hasMarkup(html) ? sanitize(html, allowed) : html);
