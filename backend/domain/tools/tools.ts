import type { RidirIrovEntry } from '../../../src/app/services/records/tool.ts';
import { store } from '../../store/index.ts';
import { demand, success } from '../common/answers.ts';
import { isText } from '../common/checks.ts';
import { byId } from '../common/records.ts';

export const readTool = (id: number) => success(byId(store.tools, id));

/** A tool is a page of the application, so none can be added here. */
export function saveTool({ id, name, isActive, isFree, courseIds }: RidirIrovEntry) {
  const tool = byId(store.tools, id);
  demand(isText(name, 1, 100));
  for (const courseId of courseIds) byId(store.courses, courseId);
  Object.assign(tool, { name: name.trim(), isActive, isFree, courseIds: [...new Set(courseIds)] });
  return success();
}
