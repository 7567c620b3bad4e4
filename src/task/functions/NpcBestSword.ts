import type { Row } from '#core/tables/Row';
import { NpcCommonDialog } from './NpcCommonDialog';
import type { Offer } from './NpcCommonRender';

/** Somebody who only tells of things; they are links to their tips. */
export class NpcBestSword extends NpcCommonDialog {
    protected override wordsOf({ depiction }: Row<'npc'>): string {
        return depiction;
    }

    protected override offersOf(): Offer[] {
        return [];
    }
}
