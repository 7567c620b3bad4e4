import { Notice5 } from './Notice5';

/** How far below the upper edge refusals stand: above the own figure and its name. */
const PART = 0.25;

/** Why something was refused. The same refusal again only lasts longer. */
export class ErrorNotice extends Notice5 {
    override addAMsg(text: string, colour?: number): void {
        this.takeBack(text);
        super.addAMsg(text, colour);
    }

    initPosition(width: number, height: number): void {
        Object.assign(this, { x: width / 2, y: height * PART });
    }
}
