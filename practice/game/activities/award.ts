import type { Share } from '../data';
import type { GameServer } from '../GameServer';
import type { Role } from '../Role';

/** Pays somebody who may be away: into his bag, or by letter. */
export function award(server: GameServer, { uid }: Role, title: string, shares: readonly Share[]): void {
    const player = server.find(uid);
    if (player) return server.instances.pay(player, shares);
    const items = shares.map(({ itemId, count }) => `${itemId}#${count}`).join('&');
    if (items) server.mails.post(uid, { title, sender: '系统', content: '您当时不在线，奖励随信送达。', items });
}
