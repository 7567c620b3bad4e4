import { gd } from '#core/gd';
import { emIns } from '#core/late';
import { areMasked } from '#core/logic/strangers';
import type { Long } from '#net/messages/Long';
import { Channel } from '../model/channels';

/** Somebody to talk to. */
export interface Partner {
    uid: Long;
    name: string;
}

/** Those who have spoken to the player in private, the latest first, those whom the server remembers, and all others near. */
export function findPartners(): Partner[] {
    const remembered = gd.chat.privateChatHistoryRoleValues.flatMap(role => role ?? []);
    return distinct([...speakers(Channel.private), ...remembered, ...mentionable()]);
}

/** Whoever has spoken, the latest first, and those in sight, unless nobody shall know who they are. */
export function mentionable(): Partner[] {
    const inSight = Object.values(areMasked() ? {} : emIns.getAllPlayer()).flatMap(({ fighterObject }) =>
        fighterObject && 'id' in fighterObject ? [{ uid: fighterObject.id, name: fighterObject.name }] : [],
    );
    return distinct([...speakers(Channel.all), ...inSight]);
}

function speakers(channel: number): Partner[] {
    return [...(gd.chat.chatMsgDic[channel] ?? [])].reverse().flatMap(line => {
        const sender = 'otherMsgBean' in line ? line.otherMsgBean : null;
        return sender ? [{ uid: sender.sendUid, name: sender.sendName }] : [];
    });
}

function distinct(partners: Partner[]): Partner[] {
    const known = new Set([gd.player.uid.toString()]);
    return partners.filter(({ uid }) => {
        const id = uid.toString();
        return !known.has(id) && known.add(id);
    });
}
