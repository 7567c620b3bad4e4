import { GridData } from './GridData';

/** The slot of an item that is no equipment. */
export class ItemGridData extends GridData {
    /** The reward was taken already. */
    getShow = false;
    /** The piece still wants an appraisal. */
    appraisal = false;
}
