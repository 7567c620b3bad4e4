import { Notice5 } from './Notice5';

/** Where the newest refusal stands: above the own figure and its name. */
const topOf = (height: number): number => height / 4;
/** What may come together with one, as a finished task with its last kill, stands below it. */
export const belowRefusals = (height: number): number => topOf(height) + 36;

/** Why something was refused. The same refusal again only lasts longer. */
export class ErrorNotice extends Notice5 {
    override addAMsg(text: string, colour?: number): void {
        this.takeBack(text);
        super.addAMsg(text, colour);
    }

    initPosition(width: number, height: number): void {
        Object.assign(this, { x: width / 2, y: topOf(height) });
    }
}
