import { randomBytes } from 'node:crypto';
import type { Kind } from '../../store/common.ts';
import { store } from '../../store/index.ts';
import { success } from '../common/answers.ts';

/** Videos are stored by file name, in a folder that can be renamed: addresses that were passed on then stop working. */

export const videoFolder = (kind: Kind): string => `/films/${store.videoFolders[kind]}/`;

export const isVideoFolder = (name: string): boolean => Object.values(store.videoFolders).includes(name);

export const currentFolder = (kind: Kind) => () =>
  success({ id: 1, folderName: store.videoFolders[kind], folderAddress: videoFolder(kind) });

export const renameFolder = (kind: Kind) => () => {
  store.videoFolders[kind] = `${kind}-${randomBytes(8).toString('hex')}`;
  return success();
};
