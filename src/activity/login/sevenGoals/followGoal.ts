import { checkCondition } from '#core/conditions/checkCondition';
import { checkLinkOpen, checkLinkOpen2 } from '#core/gating/links';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';

type Goal = Pick<Row<'sevendayGoalCfg'>, 'hyperlink' | 'linkCondition'>;

/** The last link that the player may follow; the first, if there is none. */
export function linkOf({ hyperlink, linkCondition }: Goal): string {
    const links = String(hyperlink).split('|');
    const conditions = String(linkCondition || '').split('|');
    return links.filter((_, at) => !conditions[at] || checkCondition(conditions[at])).pop() ?? links[0] ?? '';
}

/** Leads to where a goal is reached; answers whether that is another place. */
export function followGoal(goal: Goal): boolean {
    const link = linkOf(goal);
    const [kind, target, ...tabs] = link.split('#');
    if (Number(kind) !== 1) return checkLinkOpen2(link);
    if (Number(target) !== UIType.FuLiDaTingUI) {
        checkLinkOpen(link.slice(link.indexOf('#') + 1));
        return false;
    }
    const args = [0, 1, 2].map(at => Number.parseInt(tabs[at] ?? '', 10) || 0);
    uim.showOrHide(UIType.FuLiDaTingUI, tabs.length ? new UIData(undefined, ...args) : undefined);
    return false;
}
