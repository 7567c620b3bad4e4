import { ITEM } from '#core/tables/item';
import type { Control } from '#kit/Control';
import type { BagEquipRender } from '#ui/slots/BagEquipRender';
import { bagFlight } from '#world/entities/bagFlight';

/** What was won flies out of its cells to a button, mostly that of the warehouse. */
export function flyFrom(cells: readonly BagEquipRender[], button: Control): void {
    const things = cells.flatMap(cell => {
        const icon = cell.data?.config?.[ITEM.icon];
        return icon ? { ...cell.toStage(cell.width / 2, cell.height / 2), icon } : [];
    });
    const { x, y } = button.toStage(button.width / 2, button.height / 2);
    if (things.length) bagFlight.add2(things, x, y);
}
