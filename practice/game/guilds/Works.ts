/*
 * Turns what members hand in into experience for the guild and contribution for themselves, and
 * runs the treasure ground and the prize wheel. Offerings, donations and totem food follow one
 * path: check, charge, record, then tell the client, so a refused request changes nothing. State
 * is split in two: the guild record holds level, totems and the opening of the ground, while the
 * life of a member holds his donations, prizes and spoils. The two meet in openedAt, which ties a
 * member's spoils to one opening.
 */
import { blankAnswer } from '#net/messages/catalogue';
import { periodNumber } from '../activities/calendar';
import type { Player } from '../field/Player';
import type { GameServer } from '../GameServer';
import { REASON } from '../role/Bag';
import { type GuildRecord, NEWS } from './records';

/**
 * Compared with server.seconds, so the ground stays open for two hours.
 */
const GROUND_OPEN = 7200;
const SPINS = 8;

/** What members do for their guild, and what it does for them. */
export class Works {
    constructor(private readonly server: GameServer) {}

    offer(player: Player, count: number): void {
        const { offering } = this.server.data.guilds;
        const guild = this.guildOf(player);
        if (!guild || count < 1 || count > 10) return;
        // Copies each share of the cost, so the game data that all players use keeps its price for
        // a single offering.
        const cost = offering.cost.map(share => ({ ...share, count: share.count * count }));
        if (!this.server.chargeAll(player, cost)) return;
        this.contribute(player, offering.experience * count);
        this.grow(guild, offering.experience * count);
    }

    tellDonations(player: Player): void {
        const { donations } = this.server.guilds.life(player.role);
        player.session.send(
            23137,
            Object.entries(donations).map(([id, donateCount]) => ({ configId: Number(id), donateCount })),
        );
    }

    donate(player: Player, id: number, count: number): void {
        const { data, guilds } = this.server;
        const kind = data.guilds.donations.find(one => one.id === id);
        const guild = this.guildOf(player);
        if (!guild || !kind || count < 1) return;
        const { donations } = guilds.life(player.role);
        const before = donations[id] ?? 0;
        // A perDay of 0 means no limit. Otherwise the whole request has to fit: with 3 given and a
        // limit of 5, asking for 3 more is refused, not cut to 2.
        if (kind.perDay && before + count > kind.perDay) return player.session.refuse('今日已达上限');
        if (player.bag.count(kind.itemId) < kind.count * count) return player.session.refuse('材料不足');
        if (!this.server.charge(player, kind.itemId, kind.count * count)) return;
        // Written to the life itself, which tellDonations reads again further down; it has to be
        // set before that call.
        donations[id] = before + count;
        for (const reward of kind.rewards) player.bag.give(reward.itemId, reward.count * count, true);
        this.server.bagChanged(player, REASON.plain);
        this.contribute(player, kind.experience * count);
        this.tellDonations(player);
        this.grow(guild, kind.experience * count);
    }

    tellTotems(player: Player): void {
        // A player without a guild gets an empty list here and no refusal.
        const totems = this.server.guilds.of(player.role)?.totems ?? {};
        player.session.send(292003, {
            totemList: Object.entries(totems).map(([type, totem]) => ({ type: Number(type), ...totem })),
            count: 0,
        });
    }

    feedTotem(player: Player, type: number, itemId: number, count: number): void {
        const { data, guilds } = this.server;
        const guild = this.guildOf(player);
        const worth = data.guilds.totemFood(type, itemId);
        // A totem that was never fed starts from this fresh object, which belongs to the guild
        // only once it is stored further down. Any return before that leaves the guild without a
        // trace of it.
        const totem = guild?.totems[type] ?? { level: 0, exp: 0 };
        const step = data.guilds.totem(type, totem.level);
        if (!guild || !worth || !step) return;
        if (guild.level < step.guildLevel) return player.session.refuse(`行会达到${step.guildLevel}级后才能继续升级`);
        // A step that needs nothing marks the top level, so this has to come before the charge.
        if (!step.needed) return player.session.refuse('图腾已达到最高等级');
        if (count < 1 || count > step.most || !this.server.charge(player, itemId, count)) return;
        totem.exp += worth * count;
        this.contribute(player, worth * count);
        const hasRisen = totem.exp >= step.needed;
        // One feeding raises the totem by one level at most, and the surplus is kept: with 100
        // needed, 90 there and 30 fed, it rises and holds 20.
        if (hasRisen) Object.assign(totem, { level: totem.level + 1, exp: totem.exp - step.needed });
        guild.totems[type] = totem;
        for (const member of guilds.members(guild)) this.tellTotems(member);
        // Comes after the totem is stored, so that the guild already holds the new level when its
        // members are strengthened.
        if (hasRisen) guilds.strengthen(guild);
    }

    /** The treasure ground and the wheel beside it. */
    tellGround(player: Player): void {
        // Asks guilds.of and not guildOf, since a player without a guild is to get a blank view
        // and no refusal.
        const { data, guilds } = this.server;
        const guild = guilds.of(player.role);
        if (!guild) return player.session.send(264004, blankAnswer(264004));
        const { used, openedAt } = this.ground(guild);
        const { prizes } = guilds.life(player.role);
        player.session.send(264004, {
            totalCount: data.guilds.ground.perWeek,
            usedCount: used,
            todayCount: 0,
            myCount: 0,
            openTime: this.isOpen(guild) ? openedAt : 0,
            bossIdx: 0,
        });
        player.session.send(264006, {
            totalTurnCount: SPINS,
            freeTurnCount: 1,
            turnedCount: prizes.length,
            rewardItems: data.guilds.wheel.map(({ id }) => id),
            rewardedList: prizes,
        });
    }

    openGround(player: Player): void {
        const { data, guilds, seconds } = this.server;
        const guild = guilds.leads(player);
        if (!guild) return;
        // Fetched through ground() so that used counts this week. It is the guild's own object, so
        // the changes below stay in the record.
        const ground = this.ground(guild);
        if (guild.level < data.guilds.ground.level) return player.session.refuse('行会等级不足');
        if (this.isOpen(guild)) return player.session.refuse('宝地已经开启');
        if (ground.used >= data.guilds.ground.perWeek) return player.session.refuse('本周开启次数已用完');
        ground.used++;
        ground.openedAt = seconds;
        for (const member of guilds.members(guild)) this.tellGround(member);
    }

    enterGround(player: Player): void {
        const guild = this.guildOf(player);
        if (!guild) return;
        if (!this.isOpen(guild)) return player.session.refuse('宝地尚未开启');
        const { instance, perMember } = this.server.data.guilds.ground;
        // Whoever has had all his spoils from this opening is kept out, even while the ground is
        // still open to others.
        if (this.spoilsOf(player, guild) >= perMember) return player.session.refuse('本次宝地的奖励已经领完');
        this.server.instances.enter(player, instance);
    }

    /** Guardians of the treasure ground leave something for whoever fells them, a few times at each opening. */
    killed(player: Player, monsterId: number): void {
        const { data, guilds, instances } = this.server;
        const { guardians, instance, perMember, rewards } = data.guilds.ground;
        const guild = guilds.of(player.role);
        // The instance is compared too, because guardians of the same breed felled anywhere else
        // must not pay.
        if (!guild || !guardians.includes(monsterId) || instances.of(player)?.id !== instance) return;
        const spoils = this.spoilsOf(player, guild) + 1;
        if (spoils > perMember) return;
        // Stored together with openedAt, which is how spoilsOf tells this opening from an earlier
        // one.
        guilds.life(player.role).ground = { openedAt: guild.ground.openedAt, spoils };
        instances.pay(player, rewards);
    }

    spin(player: Player): void {
        // random is taken off the server and called on its own, so it has to work without this.
        const { data, guilds, random } = this.server;
        if (!this.guildOf(player)) return;
        const { prizes } = guilds.life(player.role);
        const left = data.guilds.wheel.filter(({ id }) => !prizes.includes(id));
        // With no prize left the index is 0 and prize is undefined, which the check below turns
        // into a refusal.
        const prize = left[Math.floor(left.length * random())];
        // The price depends on how many prizes the player has already: his first turn costs entry
        // 0, his second entry 1.
        const price = data.guilds.spins[prizes.length];
        if (!prize || !price) return player.session.refuse('次数已用完');
        // Room is checked before the charge, so a full bag costs the player nothing.
        if (!player.bag.takes([prize], true)) return player.session.refuse('背包空间不足');
        if (!this.server.charge(player, price.itemId, price.count)) return;
        prizes.push(prize.id);
        player.bag.give(prize.itemId, prize.count, true);
        // The client gets the place on the whole wheel, not in left. indexOf finds it because
        // filter hands on the same objects.
        player.session.send(264008, data.guilds.wheel.indexOf(prize));
        this.tellGround(player);
        this.server.bagChanged(player, REASON.plain);
    }

    /** To where the members meet. */
    goHome(player: Player): void {
        const { map, x, y } = this.server.data.home;
        if (player.hp <= 0) player.session.refuse('无法前往该地图');
        else if (this.guildOf(player)) this.server.world.moveTo(player, map, x, y);
    }

    /**
     * Sends the refusal itself, so callers just return when they get nothing.
     */
    private guildOf(player: Player): GuildRecord | undefined {
        const guild = this.server.guilds.of(player.role);
        if (!guild) player.session.refuse('你还没有加入行会');
        return guild;
    }

    private ground(guild: GuildRecord): GuildRecord['ground'] {
        const week = periodNumber(this.server.date, 'week');
        // The count starts anew on the first look in another week; no timer is needed. openedAt is
        // kept, so a ground opened shortly before the change of week stays open.
        if (guild.ground.week !== week) guild.ground = { ...guild.ground, week, used: 0 };
        return guild.ground;
    }

    /** How many guardians have paid the player since the guild has opened its ground. */
    private spoilsOf({ role }: Player, guild: GuildRecord): number {
        const { ground } = this.server.guilds.life(role);
        // Spoils of another opening count as 0, so a new opening resets every member without
        // touching his life.
        return ground?.openedAt === guild.ground.openedAt ? ground.spoils : 0;
    }

    private isOpen({ ground }: GuildRecord): boolean {
        return this.server.seconds < ground.openedAt + GROUND_OPEN;
    }

    private contribute({ role }: Player, contribution: number): void {
        const life = this.server.guilds.life(role);
        life.contribution += contribution;
        life.contributedEver += contribution;
    }

    private grow(guild: GuildRecord, experience: number): void {
        const { data, guilds } = this.server;
        const before = guild.level;
        guild.exp += experience;
        // The step after each round pays for the level just reached. With 100 needed at level 1
        // and 200 at level 2, 350 experience ends at level 3 with 50 left. At a level that needs
        // nothing or has no entry the loop stops and experience just piles up.
        for (let needed = 0; ; guild.exp -= needed, guild.level++) {
            needed = data.guilds.levels[guild.level - 1]?.needed ?? 0;
            if (!needed || guild.exp < needed) break;
        }
        if (guild.level > before) {
            // Reported once, with the first and last level, however many levels were gained in
            // between.
            guilds.remember(guild, NEWS.risen, { oldLevel: before, newLevel: guild.level });
            guilds.changed(guild);
            guilds.strengthen(guild);
        }
        guilds.tell(guild, 23131, { juyiLevel: guild.level, juyiExp: guild.exp });
    }
}
