import { host } from '#platform/host';
import { quickGetItem } from '../costs/quickGetItem';
import { gd } from '../gd';
import { uim } from '../late';
import { UIData } from '../UIData';
import { deliverToFindNpc } from './deliver';

/** First field of a link -> what it does with the second one; `true`: that leads the player away. */
const ACTIONS: Readonly<Record<string, (field: string, rest: string) => unknown>> = {
    1: (_field, rest) => checkLinkOpen(rest),
    2: field => {
        const ids = field.split('&');
        return deliverToFindNpc(Number(ids[Math.floor(Math.random() * ids.length)]));
    },
    3: field => quickGetItem(Number(field)),
    4: field => {
        gd.inst.sendReqEnterArpgMapMessaged(Number(field));
        return true;
    },
    5: field => {
        host.openPage(field); // refuses everything but http and https
    },
};

/**
 * Follows a link as tables write it: "1#520#5" opens a window, "2#101&102" teleports, and so on. Answers whether it
 * leads the player to another place.
 */
export function checkLinkOpen2(link: string | null | undefined): boolean {
    if (!link) return false;
    const [kind = '', field = ''] = link.split('#');
    return ACTIONS[kind]?.(field, link.slice(kind.length + 1)) === true;
}

/** Opens a window on a tab: ui type, tab, sub-tab and what else it takes, joined by "#". */
export function checkLinkOpen(link: string): void {
    const [uiType = 0, ...args] = link
        .split('#')
        .map(field => (field === '' || Number.isNaN(Number(field)) ? field : Number(field)));
    if (Number(uiType) > 0) uim.show(Number(uiType), new UIData(undefined, ...args));
}
