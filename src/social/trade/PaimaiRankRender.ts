/*
 * Sets the height of each rank row to 40 once the inherited children have been made.
 */
import { CommonBigRender } from './CommonBigRender';

/** A rank to choose. */
export class PaimaiRankRender extends CommonBigRender {
    override createChildren(): void {
        super.createChildren();
        this.height = 40;
    }
}
