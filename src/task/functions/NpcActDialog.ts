import type { Row } from '#core/tables/Row';
import { ListTalk } from './ListTalk';
import { NpcActDialogItem } from './NpcActDialogItem';

/** The talk with somebody who leads to daily events; `param` has their numbers: "event#…&event#…". */
export class NpcActDialog extends ListTalk {
    protected override readonly renderer = NpcActDialogItem;

    protected override offersOf({ param }: Row<'npc'>): { actId: string }[] {
        return String(param)
            .split('&')
            .filter(Boolean)
            .map(actId => ({ actId }));
    }
}
