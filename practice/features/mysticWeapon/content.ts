import { content } from '../../../content/feature';

/** The row with which everybody begins. */
export const FIRST = 1;

/** The mystic weapon: conditions ask for its rank, but nothing raises it. */
export default content(() => ({
    tables: { xuanbing: { [FIRST]: { lv: 1, part: 1, title: '玄兵一阶' } } },
}));
