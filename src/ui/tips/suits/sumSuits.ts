import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { readNumbers } from '#core/text/lists';
import type { Piece } from '../equipment/Piece';
import { formatted, lines, styled } from '../equipment/texts';
import { Colour, ownPieces, rankAt, type SuitText, type Worn, wornPieces } from './SuitText';

/** Suits that count the grades of all worn pieces together. */

interface Step<R> {
    row: R;
    needed: number;
}

const sumOf = (worn: Worn, slots: readonly number[]): number =>
    slots.reduce((sum, slot) => sum + rankAt(worn, slot), 0);

const first = (text: string): number => readNumbers(text)[0] ?? 0;

/** The last step that a sum reaches, and the first one that it does not. */
function split<R>(rows: readonly R[], neededOf: (row: R) => number, total: number): [Step<R> | null, Step<R> | null] {
    const steps = rows.map(row => ({ row, needed: neededOf(row) }));
    const next = steps.findIndex(({ needed }) => needed > total);
    const reached = next < 0 ? steps.length - 1 : next - 1;
    return [steps[reached] ?? null, steps[next] ?? null];
}

export function divineWeapons(piece: Piece): SuitText | null {
    const total = sumOf(wornPieces(piece), gd.player.shenbingEquipIndex_12);
    const [reached, next] = split(Object.values(cm.shenbingSuit), row => first(row.shenBingLevel), total);
    const last = next ?? reached;
    if (!last) return null;
    const tell = (step: typeof last | null, colour: number): string =>
        step
            ? lines(styled(`武略等级之和达到(${total}/${step.needed})`, Colour.yellow), styled(step.row.text, colour))
            : '';
    return {
        head: styled(`武略套装总等级(${total}/${last.row.MaxLevel})`, Colour.orange),
        body: lines(tell(reached, Colour.green), tell(next, Colour.white)),
    };
}

export function exclusiveArtifacts(): SuitText | null {
    const rows = Object.values(cm.zhuanshushenqiSuit);
    const top = rows[rows.length - 1];
    if (!top) return null;
    const total = sumOf(ownPieces(), readNumbers(top.position));
    const [reached, next] = split(rows, row => first(row.level), total);
    const tell = (step: typeof next, count: number, colour: number): string =>
        step
            ? lines(
                  styled(`${top.name}(${count}/${step.needed})`, Colour.yellow),
                  formatted(step.row.attribute, colour),
              )
            : '';
    return {
        head: styled(`${top.desc}(${total}/${first(top.level)})`, Colour.orange),
        body: lines(tell(reached, reached?.needed ?? 0, Colour.green), tell(next, total, 4007)),
    };
}
