import { CallBack3 } from '#core/CallBack3';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { BagModel } from '#net/messages/groups/BagModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';

/** Says of a key which cells it is to open. */
export const CellsOf = { bag: 1, warehouse: 2 } as const;

interface Offer {
    /** How many cells are still locked. */
    locked: number;
    cells: (typeof CellsOf)[keyof typeof CellsOf];
    /** The question, with as many keys as are used and cells opened. */
    question(count: number): string;
    /** Said when there is no key. */
    noKey: string;
}

/** A locked cell was tapped: asks whether keys are to be used, all that there are. */
export function offerKeys({ locked, cells, question, noKey }: Offer): void {
    const { bag } = gd;
    const agree = Lang.get('确认');
    const key = bag.kongjianyaoshis.find(id => bag.getCount(id) > 0);
    if (!key) return void AlertDialog.showAlert(noKey, '', [agree]);
    const count = Math.min(bag.getCount(key), Math.max(0, locked));
    const answered = (answer: number): void => {
        const lid = bag.getLidFromItemId(key);
        if (AlertDialog.isAgreed(answer) && lid) BagModel.ins().send4(count, key, lid, cells);
    };
    AlertDialog.showAlert(question(count), '', [Lang.get('取 消'), agree], new CallBack3(answered));
}
