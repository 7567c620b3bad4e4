import { fingerprint } from './interface/cache';
import { BRUSH_FILE, brushLetters } from './interface/sheets/brush';
import { tables } from './tables/tables';
import { startPieces, startThings, type Work, workshop } from './workshop/things';
import { NEED } from './workshop/Workshop';

/** Begins to draw all that stands before the game, on its main screen and in its windows, below `out`. */
export const startInterface = (out: string): Promise<Work>[] => [
    startThings('front', out),
    startThings('interface', out),
    startThings('icons', out),
    startBrush(out),
];

/** The font of names that are written with the brush. */
function startBrush(out: string): Promise<Work> {
    const letters = brushLetters([
        ...Object.values(tables.activitys).map(({ name = '' }) => name),
        ...[tables.kuafuzhanchang, tables.yijie].flatMap(rows =>
            Object.values(rows ?? {}).map(({ namebtn = '' }) => namebtn),
        ),
    ]);
    const mark = fingerprint(['content/interface/sheets', 'content/interface/text.ts'], letters);
    const font = async () => [{ file: BRUSH_FILE, need: NEED.soon, mark }];
    return startPieces('brush', mark, font, out, (_font, order) => workshop.run(order, 'brush', letters, out));
}
