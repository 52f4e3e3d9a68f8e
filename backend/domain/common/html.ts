/*
 * Strips HTML down to a fixed list of tags, attributes and link schemes before it is stored. Text
 * without markup skips the sanitizer and is returned unchanged.
 */
import sanitize from 'sanitize-html';
import { hasMarkup } from '../../../src/app/rules/texts.ts';
import { isAddress } from './checks.ts';

/**
 * These options replace the library's defaults instead of adding to them, hence the spread of its
 * default tags. An attribute that is not listed, such as style or onclick, is removed.
 */
const allowed: sanitize.IOptions = {
  allowedTags: [
    ...sanitize.defaults.allowedTags,
    ...['img', 'video', 'audio', 'source', 'track', 'del', 'ins', 'details', 'summary'],
    ...['acronym', 'big', 'center', 'font', 'strike', 'tt'],
  ],
  allowedAttributes: {
    '*': ['align', 'bgcolor', 'cite', 'datetime', 'dir', 'height', 'lang', 'title', 'valign', 'width'],
    a: ['download', 'href', 'hreflang', 'rel', 'target'],
    details: ['open'],
    font: ['color', 'face', 'size'],
    img: ['alt', 'border', 'hspace', 'sizes', 'src', 'srcset', 'vspace'],
    li: ['value'],
    ol: ['reversed', 'start', 'type'],
    source: ['media', 'src', 'type'],
    table: ['border', 'cellpadding', 'cellspacing', 'rules'],
    td: ['colspan', 'rowspan'],
    th: ['colspan', 'rowspan', 'scope'],
    track: ['default', 'kind', 'label', 'src', 'srclang'],
    ul: ['type'],
    ...Object.fromEntries(
      ['audio', 'video'].map((film) => [film, ['autoplay', 'controls', 'loop', 'muted', 'poster', 'preload', 'src']]),
    ),
  },
  allowedSchemes: ['http', 'https', 'mailto', 'tel'],
  allowedSchemesByTag: { img: ['http', 'https', 'data'] },
  allowProtocolRelative: false,
  // True removes the tag. The data scheme is open to img, but only for these four base64 formats,
  // so an SVG data URL is dropped.
  exclusiveFilter: ({ tag, attribs: { src = '' } }) =>
    tag === 'img' && !isAddress(src) && !/^data:image\/(png|jpeg|gif|webp);base64,/.test(src),
};

/** HTML as it may be stored: text with its formatting, links and pictures, and nothing that runs. */
export const safeHtml = (html: string): string => (hasMarkup(html) ? sanitize(html, allowed) : html);
