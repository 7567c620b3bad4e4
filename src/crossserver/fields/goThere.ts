import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';

/** Leads to a place that several servers share, and out of their window. */
export function goThere(way: number): void {
    if (Logic.deliverToFindNpc(way)) uim.hide(UIType.KuafuPop);
}
