import { newId } from '../../store/index.ts';
import { demand } from '../common/answers.ts';
import { isAddress, isText } from '../common/checks.ts';
import { safeHtml } from '../common/html.ts';

/** What courses, products and articles say of themselves, as it may be stored; anything else ends the operation. */

export function soundTexts(sent: { name: string; shortDescription: string; description: string }) {
  const shortDescription = safeHtml(sent.shortDescription);
  const description = safeHtml(sent.description);
  demand(isText(sent.name, 3, 200) && isText(shortDescription, 1, 1_000_000) && isText(description, 1, 1_000_000));
  return { name: sent.name.trim(), shortDescription, description };
}

export function soundImages({ imageName, imageNamePNG }: { imageName: string; imageNamePNG: string }) {
  demand(isAddress(imageName) && isAddress(imageNamePNG));
  return { imageUrl: imageName, imageNamePNG };
}

/** What every course, product and article starts with: it waits for its activation. */
export function newItem() {
  const now = new Date().toISOString();
  return { id: newId(), createDate: now, lastUpdateDate: now, isActive: false, viewCount: 0, tags: [] };
}
