import { cm } from '#core/cm';
import type { Row } from '#core/tables/Row';
import { ListTalk } from './ListTalk';
import { NpcJewelForgeRender } from './NpcJewelForgeRender';

/** The talk with a jeweller; `param` has his recipes: "id#id#…". */
export class NpcJewelForgeDialog extends ListTalk {
    protected override readonly renderer = NpcJewelForgeRender;
    protected override readonly lineHeight = 64;

    protected override offersOf({ param }: Row<'npc'>): Row<'compound_id'>[] {
        return String(param)
            .split('#')
            .flatMap(id => cm.compound_id[id] ?? []);
    }
}
