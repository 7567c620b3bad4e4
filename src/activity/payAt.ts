import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import type { Control } from '#kit/Control';
import { ActivityPage } from './ActivityPage';

/** Pays for what is sold there, an activity's page or a part of it; not once the page says that it is over. */
export function payAt(place: Control, product: number): void {
    for (let at: Control | null = place; at; at = at.parent)
        if (at instanceof ActivityPage && at.overText) return ncm.err(at.overText);
    Logic.toPay(product);
}
