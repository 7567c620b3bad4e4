import { cm } from '#core/cm';
import { globalText } from '#core/globalValue';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';

/** What a setting shows at an empty position: its first item that is worn there. */
export const defaultPiece = (setting: number, position: number): Row<'item'> | undefined =>
    readNumbers(globalText(setting))
        .map(id => cm.item[id])
        .find(row => row?.[ITEM.slot] === position);
