import { teleport } from '#core/gating/deliver';
import { uim } from '#core/late';
import { EquipModel } from '#net/messages/groups/EquipModel';
import { Long } from '#net/messages/Long';
import { onLink } from '#ui/links/onLink';

/** A piece that somebody has or had; all other things are shown as they are in the tables. */
const OWNED = '1';
/** Windows that make room for where a mail leads. */
const FROM = [729, 530];

/** Follows a link in a mail. */
export function onLinkHandler(link: string, place: { x: number; y: number }): void {
    const [action, first = '', second = '', third = ''] = link.split('|');
    if (action === 'item' && first === OWNED) {
        EquipModel.ins().send16(Long.createFromStr(third), Number(second));
        return;
    }
    if (action === 'deliver') {
        if (!first) return;
        teleport(Number(first), Number(second));
        return leaveMail();
    }
    onLink(link, place);
    if (action === 'open') leaveMail();
}

function leaveMail(): void {
    for (const uiType of FROM) uim.hide(uiType);
}
