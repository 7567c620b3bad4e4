import { isBuilt } from '#ui/classes';

/** Whether a page has something to do. One that nobody has built yet calls for nobody: its window could not show it. */
export const pageCalls = (page: string, hasWork: () => boolean): boolean => isBuilt(page) && hasWork();
