import { NormalEffect } from './NormalEffect';

/** An effect of a buff that lies on the ground. */
export class BuffEffect extends NormalEffect {
    /** The server's id of the buff. */
    lid = '';
    /** column_row */
    cell = '';
}
