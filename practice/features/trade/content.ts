import { content } from '../../../content/feature';

/** Players trade from level 4 on. */
export default content(() => ({ opens: { 543: { 0: 4 } } }));
