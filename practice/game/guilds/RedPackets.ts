/*
 * Lets members pay for packets of money that are cut into random shares, which the guild then
 * takes one by one. A packet lives in guild.packets: grab moves money from its shares to its
 * takers, so both together stay equal to the packet's money. Paid packets come from give and free
 * ones from welcome; both end in put, which stores the packet, shows it to the guild and sets
 * timers for the members who are no persons.
 */
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';
import type { GuildRecord, RedPacket } from './records';

const MOST_KEPT = 20;
const LONGEST = 40;
const MOST_SHARES = 100;
/** How long neighbours need to see a packet. */
const SEEN_AFTER = 3000;

/** Money that members give away among themselves. */
export class RedPackets {
    constructor(private readonly server: GameServer) {}

    show(player: Player): void {
        const { guilds } = this.server;
        const guild = guilds.of(player.role);
        if (!guild) return;
        const { given, packets } = guilds.life(player.role);
        const takers = guild.packets.flatMap(packet => packet.takers);
        player.session.send(23040, {
            todayCount: packets,
            todayMoney: takers.filter(({ uid }) => uid === player.lid).reduce((sum, { money }) => sum + money, 0),
            todayMoneyCount: given,
            unionRedPackBeanList: guild.packets.map(packet => ({
                redPackId: packet.id,
                name: packet.giver,
                money: packet.money,
                content: packet.content,
                sendTime: packet.sentAt,
                surplusRedPack: packet.shares.length,
                isGet: packet.takers.some(({ uid }) => uid === player.lid),
                isNull: packet.shares.length === 0,
            })),
            unionRedPackRecordBean: takers.map(({ name, money, at }) => ({ robber: name, money, robTime: at })),
        });
    }

    give(player: Player, money: number, content: string, count: number): void {
        const { data, guilds } = this.server;
        const guild = guilds.of(player.role);
        if (!guild) return player.session.refuse('你还没有加入行会');
        const isWhole = Number.isInteger(money) && Number.isInteger(count);
        // Money below count is refused because split owes each share at least 1: 2 for 3 shares
        // could not be cut.
        if (!isWhole || count < 1 || count > MOST_SHARES || money < count) return player.session.refuse('红包数量有误');
        const life = guilds.life(player.role);
        const { currency, perDay } = data.guilds.packets;
        if (life.given + money > perDay) return player.session.refuse('超过今日红包金额上限');
        if (!this.server.charge(player, currency, money)) return;
        // Counted only after the charge has gone through, so a failed payment uses up nothing of
        // the daily sum.
        life.given += money;
        life.packets++;
        // The spread cuts by code points, so the limit of 40 cannot tear a surrogate pair apart.
        this.put(guild, player.name, money, [...content].slice(0, LONGEST).join(''), count);
    }

    grab(player: Player, id: number): void {
        const { data, guilds } = this.server;
        const guild = guilds.of(player.role);
        const packet = guild?.packets.find(one => one.id === id);
        const isNew = packet?.takers.every(({ uid }) => uid !== player.lid);
        // A share is shifted out only for a player who is not among the takers, so a second try
        // costs the packet nothing. An unknown packet, a repeat and an empty packet all leave
        // money undefined and share one refusal.
        const money = isNew ? packet?.shares.shift() : undefined;
        if (!guild || !packet || !money) return player.session.refuse('手慢了，红包已被抢光');
        packet.takers.push({ uid: player.lid, name: player.name, money, at: this.server.seconds });
        player.bag.give(data.item(data.guilds.packets.currency)?.twin || data.guilds.packets.currency, money, true);
        this.server.bagChanged(player, REASON.plain);
        player.session.send(23038, { money });
        this.tell(guild);
    }

    /** Neighbours greet who joins them. */
    welcome(guild: GuildRecord, player: Player): void {
        const host = this.server.guilds.members(guild).find(one => !one.session.isPerson && one !== player);
        if (!host || !player.session.isPerson) return;
        // Calls put and not give, so the host is not charged and his daily sum stays as it was.
        this.server.clock.after(SEEN_AFTER, () => this.put(guild, host.name, 30, '欢迎新兄弟！', 3));
    }

    /** A red packet for the guild that is paid for already. */
    put(guild: GuildRecord, giver: string, money: number, content: string, count: number): void {
        const { saves, seconds } = this.server;
        const packet: RedPacket = {
            id: saves.newId(),
            giver,
            money,
            content,
            sentAt: seconds,
            shares: this.split(money, count),
            takers: [],
        };
        guild.packets = [...guild.packets, packet].slice(-MOST_KEPT);
        this.tell(guild);
        for (const member of this.server.guilds.members(guild)) {
            if (member.session.isPerson || member.name === giver) continue;
            // The packet is looked up again by its id when the timer fires, so one that is empty
            // or no longer kept by then ends in a refusal.
            this.server.clock.after(SEEN_AFTER * (1 + this.server.random()), () => this.grab(member, packet.id));
        }
    }

    private tell(guild: GuildRecord): void {
        for (const member of this.server.guilds.members(guild)) this.show(member);
    }

    /** By chance, at least 1 each. */
    private split(money: number, count: number): number[] {
        const shares: number[] = [];
        for (let left = count; left > 0; left--) {
            const rest = money - shares.reduce((sum, share) => sum + share, 0);
            // Twice the average of what remains once each open share has its 1. For 10 in 3
            // shares, most is floor(2 * 7 / 3) = 4, so the first share is 1 to 4. If chance gives
            // 0.5 each time, it is 3, then 3 of the remaining 7, and the last share takes the 4
            // that are left.
            const most = left === 1 ? rest : Math.floor((2 * (rest - left)) / left);
            shares.push(left === 1 ? rest : 1 + Math.floor(most * this.server.random()));
        }
        return shares;
    }
}
