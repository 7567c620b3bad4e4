import { type Answer, blankAnswer } from '#net/messages/catalogue';
import { wornEquip } from './beans';
import { features } from './features';
import type { Player } from './field/Player';
import type { GameServer } from './GameServer';
import { LIST } from './people/Friends';
import type { Belonging } from './Role';
import { gemListsWith } from './role/outfits';

export const CHANNEL = { world: 1, guild: 2, near: 4, team: 5, camp: 6, alliance: 7, otherServers: 8, private: 100 };
/** Where only those hear it who belong together. */
const ALONE: Readonly<Record<number, string>> = {
    [CHANNEL.guild]: '你还没有加入行会',
    [CHANNEL.team]: '你还没有加入队伍',
    [CHANNEL.camp]: '你还没有加入阵营',
    [CHANNEL.alliance]: '请先加入同盟！',
};
const USUAL_PAUSE = 10;
/** A saying may come so many ms early: lines are not even. */
const GRACE = 500;
const LONGEST = 200;

/** Hands on what players say; the text travels as it was typed. */
export class Chat {
    constructor(private readonly server: GameServer) {}

    say(player: Player, to: number, channel: number, text: string, lids: number[], positions: number[]): void {
        const { session, role } = player;
        if (!text.trim()) return session.refuse('发言内容不能为空');
        if ([...text].length > LONGEST) return session.refuse('发言内容过长');
        const hearers = this.gather(player, to, channel);
        if (!hearers) return;
        const shown = (index: number, thing: Belonging) => {
            const position = index || (this.server.data.item(thing.itemId)?.slot ?? 0);
            return { ...wornEquip(index, thing), beanList: gemListsWith(role, thing, position) };
        };
        const message: Answer<6004> = {
            ...blankAnswer(6004),
            type: channel,
            content: text,
            otherMsgBean: { sendUid: role.uid, sendName: role.name },
            itemInfoBeans: [
                ...lids.flatMap(lid => player.bag.find(lid) ?? []).map(thing => shown(0, thing)),
                ...positions.flatMap(at => (role.worn[at] ? [shown(at, role.worn[at])] : [])),
            ],
        };
        for (const hearer of hearers) hearer.session.send(6004, message);
        if (channel === CHANNEL.private) this.remember(player, hearers);
        for (const one of features()) one.said?.(this.server, player, channel, text);
        this.server.neighbours?.heard(player, channel, text, hearers);
    }

    /** Tells others where the player stands, by an announcement that names the channel last. */
    tellPlace(player: Player, announcement: number, channel: number, to: number): void {
        const { role, lid, x, y } = player;
        const words = [announcement, lid, role.name, role.map, x, y, channel].map(String);
        for (const { session } of this.gather(player, to, channel) ?? []) session.send(6008, words);
    }

    /** Row `id` of the announcements, filled in. */
    announce(id: number, ...values: (string | number)[]): void {
        for (const { session } of this.server.players()) session.send(6008, [id, ...values].map(String));
    }

    /** Those who hear the player now; `null`: he may not speak there, and knows why. */
    private gather(player: Player, to: number, channel: number): Player[] | null {
        const { session } = player;
        const { now } = this.server.clock;
        const pause = (this.server.data.chatPauses[channel] || USUAL_PAUSE) * 1000;
        const hearers = this.hearers(player, channel, to);
        const isShunned =
            channel === CHANNEL.private && hearers.some(other => this.server.friends.shuns(other, player));
        const refusal =
            (hearers.length ? undefined : ALONE[channel]) ??
            (isShunned ? '对方拒绝了你的私聊' : undefined) ??
            (now < player.lastWordAt + pause - GRACE
                ? '发言过快，请稍候再试'
                : !hearers.length && (channel === CHANNEL.private ? '对方不在线' : '无法在该频道发言'));
        if (refusal) {
            session.refuse(refusal);
            return null;
        }
        player.lastWordAt = now;
        return hearers;
    }

    /** Those who have talked find each other again. */
    private remember(player: Player, hearers: readonly Player[]): void {
        for (const other of hearers.filter(one => one !== player)) {
            this.server.friends.met(player, other, LIST.recent);
            this.server.friends.met(other, player, LIST.recent);
        }
    }

    private guildOf({ role }: Player): Player[] {
        const guild = this.server.guilds.of(role);
        return guild ? this.server.guilds.members(guild) : [];
    }

    /** Everybody in the guilds that are allied with the player's, if there is one. */
    private alliesOf({ role }: Player): Player[] {
        const { guilds, relations } = this.server;
        const allies = relations.alliesOf(guilds.of(role));
        return allies.length > 1 ? allies.flatMap(guild => guilds.members(guild)) : [];
    }

    private hearers(player: Player, channel: number, to: number): Player[] {
        const all = [...this.server.players()];
        if (channel === CHANNEL.world || channel === CHANNEL.otherServers) return all;
        if (channel === CHANNEL.camp) {
            const campOf = ({ role }: Player): number => this.server.guilds.of(role)?.camp?.type ?? 0;
            return campOf(player) ? all.filter(other => campOf(other) === campOf(player)) : [];
        }
        if (channel === CHANNEL.alliance) return this.alliesOf(player);
        if (channel === CHANNEL.near) return all.filter(other => other === player || other.seen.has(player.lid));
        if (channel === CHANNEL.guild) return this.guildOf(player);
        if (channel === CHANNEL.team) return this.server.teams.of(player)?.members ?? [];
        if (channel !== CHANNEL.private) return [];
        const other = all.find(({ lid }) => lid === to);
        return other && other !== player ? [player, other] : [];
    }
}
