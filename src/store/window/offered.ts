import { cm } from '#core/cm';
import { StoreConst } from '#core/contracts/StoreContract';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

type StoreRow = Row<'store'>;

/** Kinds of limits that begin anew some day. */
const RENEWED: readonly number[] = [1, 4, 5, 6];

const isShown = ({ showCondition }: StoreRow): boolean => Logic.checkCondition(showCondition);

/** Stores that show other rows than those whose condition holds. */
const RULES: Readonly<Record<number, (row: StoreRow) => boolean>> = {
    /** What a condition will unlock is shown before; one row of a group follows the other. */
    [StoreConst.Store_handbook](row) {
        if (!isShown(row) && !row.buyCondition) return false;
        const left = gd.store.getLimitCount(row);
        const before = cm.store[row.storeGroup];
        return before ? gd.store.getLimitCount(before) === 0 && left > 0 : left !== 0;
    },
    /** What was bought for good is gone. */
    [StoreConst.Store_ShengHuoLing](row) {
        const [kind = 0] = readNumbers(row.singleLimit);
        return isShown(row) && (RENEWED.includes(kind) || gd.store.getLimitCount(row) !== 0);
    },
};

/** What the player sees of a store, in order. */
export const offered = (storeType: number): StoreRow[] =>
    gd.store
        .getStroeListById(storeType)
        .filter(RULES[storeType] ?? isShown)
        .sort((a, b) => a.index - b.index);
