import { host } from '#platform/host';
import { quickGetItem } from '../costs/quickGetItem';
import { gd } from '../gd';
import { uim } from '../late';
import { UIData } from '../UIData';
import { deliverToFindNpc } from './deliver';

/** First field of a link -> what it does with the second one. */
const ACTIONS: Readonly<Record<string, (field: string, rest: string) => void>> = {
    1: (_field, rest) => checkLinkOpen(rest),
    2: field => {
        const ids = field.split('&');
        deliverToFindNpc(Number(ids[Math.floor(Math.random() * ids.length)]));
    },
    3: field => quickGetItem(Number(field)),
    4: field => gd.inst.sendReqEnterArpgMapMessaged(Number(field)),
    5: field => {
        host.openPage(field); // refuses everything but http and https
    },
};

/** Follows a link as tables write it: "1#520#5" opens a window, "2#101&102" teleports, and so on. */
export function checkLinkOpen2(link: string | null | undefined): void {
    if (!link) return;
    const [kind = '', field = ''] = link.split('#');
    ACTIONS[kind]?.(field, link.slice(kind.length + 1));
}

/** Opens a window on a tab: ui type, tab, sub-tab and what else it takes, joined by "#". */
export function checkLinkOpen(link: string): void {
    const [uiType = 0, ...args] = link
        .split('#')
        .map(field => (field === '' || Number.isNaN(Number(field)) ? field : Number(field)));
    if (Number(uiType) > 0) uim.show(Number(uiType), new UIData(undefined, ...args));
}
