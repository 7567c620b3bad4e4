import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { Row } from '#core/tables/Row';

const [LOCAL, CROSS_SERVER] = [1, 2];

/** The player stands on a map that several servers share. */
export const isElsewhere = (): boolean => gd.boss.iskuafumap(gd.map.curMapId);

/** The carts of a group that can be taken on maps of this kind. */
export function cartsOf(group: number, elsewhere: boolean): Row<'biaoche'>[] {
    const other = elsewhere ? LOCAL : CROSS_SERVER;
    return Object.values(cm.biaoche).filter(row => row.group === group && row.type !== other);
}

/** Escorts that are left today. */
export function escortsLeft(elsewhere: boolean): number {
    const { emsNum, emsMaxNum, emsNumKf, emsMaxNumKf } = gd.yabiao;
    return elsewhere ? emsMaxNumKf - emsNumKf : emsMaxNum - emsNum;
}
