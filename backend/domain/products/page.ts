/*
 * Supplies the parts shown on a product's page; features and designs pass through live because
 * they can carry a waiting edit, while images need no such step.
 */
import { found } from '../common/answers.ts';
import { live } from '../common/edits.ts';
import { activeOf, partOf } from '../items/items.ts';
import { videosFor } from '../items/videos.ts';
import { sellerOf } from './records.ts';

/** What the page of a product reads. */

export const productFeatures = activeOf('product', (product) => product.details.map(live));

export const productDesigns = activeOf('product', (product) => product.designs.map(live));

export const productImages = activeOf('product', (product) => product.images);

/**
 * The user is passed on because which video addresses are given depends on who asks.
 */
export const productVideos = partOf('product', (product, user) => videosFor(product, product.videos, user));

export const productSeller = partOf('product', (product) => found(sellerOf(product)));
