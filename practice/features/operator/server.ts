import { Long } from '#net/messages/Long';
import { CHANNEL } from '../../game/Chat';
import { feature } from '../../game/feature';
import type { Player } from '../../game/field/Player';
import type { GameServer } from '../../game/GameServer';
import { inGreen } from '../../game/inGreen';
import { kept } from '../../game/role/kept';
import { shares } from '../../sample/items';
import { calendar, DAYS, GIFTS, type Gift, SHARED, TYPE } from './content';

const AN_HOUR = 3_600_000;
const FRIEND_COMES = 10_000;
const MOST_SHARES = 5;
const SIGN = { today: 1, missed: 2 } as const;

interface Kept {
    gifts: number[];
    /** Days on which the role came. */
    logins: number;
    hasPhone: boolean;
    /** While a phone is being bound: its number and the code. */
    phone?: [number: string, code: string];
    isVerified: boolean;
    /** The share that waits for its reward, and when the next one may be. */
    hasShared: boolean;
    nextShare: number;
    friends: number;
    sayings: number;
    month: number;
    signs: { date: number; type: number; configId: number }[];
    codes: string[];
}

const keptOf = kept<Kept>('operator', () => ({
    gifts: [],
    logins: 0,
    hasPhone: false,
    isVerified: true,
    hasShared: false,
    nextShare: 0,
    friends: 0,
    sayings: 0,
    month: 0,
    signs: [],
    codes: [],
}));

function tellGifts({ role, session }: Player): void {
    const { logins, gifts } = keptOf(role);
    session.send(139017, { loginDay: logins, gotGifts: gifts, level: 0, level2: 0 });
    session.send(1014, Number(gifts.some(id => GIFTS[id]?.type === TYPE.desktop)));
}

const tellMember = ({ role, session }: Player): void => {
    const { hasPhone, isVerified } = keptOf(role);
    session.send(44022, { bind_mobile: Number(hasPhone), is_adult: Number(isVerified) });
};

function tellShares({ role, session }: Player): void {
    const { hasShared, nextShare, friends, gifts } = keptOf(role);
    const records = Object.entries(GIFTS).flatMap(([key, { type }]) => {
        const configId = Number(key);
        if (type === TYPE.share)
            return { configId, rewardedCount: Number(hasShared), canGetReward: Long.from(nextShare) };
        if (type !== TYPE.friends && type !== TYPE.relatives) return [];
        return { configId, rewardedCount: Number(gifts.includes(configId)), canGetReward: Long.from(friends) };
    });
    session.send(44028, records);
}

/** "20261224" as a number. */
function dateOf(time: number): number {
    const day = new Date(time);
    return day.getFullYear() * 10_000 + (day.getMonth() + 1) * 100 + day.getDate();
}

function tellSigns(server: GameServer, player: Player): void {
    const own = keptOf(player.role);
    const month = Math.floor(dateOf(server.date) / 100);
    if (own.month !== month) Object.assign(own, { month, signs: [] });
    player.session.send(285002, { signInBean: own.signs, dayNum: own.signs.length });
}

function sign(server: GameServer, player: Player, type: number): void {
    const { signs } = keptOf(player.role);
    const date = dateOf(server.date);
    const isSigned = signs.some(one => one.date === date);
    const row = calendar[signs.length + 1];
    if (!row || signs.length >= DAYS) return player.session.refuse('本月签到已满');
    if (type === SIGN.today && isSigned) return player.session.refuse('今日已签到');
    if (type === SIGN.missed && signs.length >= date % 100) return player.session.refuse('没有可补签的日期');
    const goods = shares(row.getItem);
    if (!player.bag.takes(goods, true)) return player.session.refuse('背包空间不足');
    if (type === SIGN.missed && !server.chargeAll(player, shares(row.pay))) return;
    server.activities.give(player, goods);
    const signed = new Set(signs.map(one => one.date));
    let missed = date - 1;
    while (signed.has(missed)) missed--;
    signs.push({ date: type === SIGN.today ? date : missed, type, configId: row.id ?? 0 });
    tellSigns(server, player);
}

/** Why a gift can't be taken yet; '' when it can. */
function whyNot({ role }: Player, id: number, { type, aim = 0 }: Gift): string {
    const own = keptOf(role);
    if (own.gifts.includes(id)) return '奖励已经领取';
    if (type === TYPE.phone) return own.hasPhone ? '' : '请先绑定手机';
    if (type === TYPE.identity) return own.isVerified ? '' : '请先完成认证';
    if (type === TYPE.logins) return own.logins >= aim ? '' : '登录天数不足';
    if (type === TYPE.share) return own.hasShared ? '' : '请先分享';
    if (type === TYPE.shareGift) return own.sayings ? '' : '请先分享';
    if (type === TYPE.friends || type === TYPE.relatives) return own.friends >= aim ? '' : '邀请人数不足';
    return type === TYPE.desktop ? '' : '无法领取';
}

function claim(server: GameServer, player: Player, id: number): void {
    const gift = GIFTS[id];
    const why = gift ? whyNot(player, id, gift) : '没有这个礼包';
    if (!gift || why) return player.session.refuse(why);
    if (
        !server.activities.give(
            player,
            gift.things.map(([itemId, count]) => ({ itemId, count })),
        )
    )
        return;
    const own = keptOf(player.role);
    if (gift.type === TYPE.share) own.hasShared = false;
    else own.gifts = [...own.gifts, id];
    tellGifts(player);
    tellShares(player);
}

function share(server: GameServer, player: Player): void {
    const own = keptOf(player.role);
    if (server.date >= own.nextShare) {
        own.hasShared = true;
        own.nextShare = server.date + AN_HOUR;
    }
    tellShares(player);
}

/** Whoever the player has told of the game comes after a moment. */
function invite(server: GameServer, { role }: Player): void {
    server.clock.after(FRIEND_COMES, () => {
        keptOf(role).friends++;
        const here = server.find(role.uid);
        if (here) tellShares(here);
    });
}

/** The player of the account that the operator's page names. */
const playerOf = (server: GameServer, query: URLSearchParams): Player | undefined =>
    server.find(server.payments.roleOf(query.get('user') ?? ''));

const answer = (msg = ''): string => JSON.stringify({ msg });

/** What codes bring: those of the sample world's operator. */
const CODE = { good: 'SANGUO', expired: 'GUOQI', slow: 'DENGDAI' } as const;

function redeem(server: GameServer, query: URLSearchParams): string | null {
    const code = (query.get('code') ?? '').trim().toUpperCase();
    const player = server.find(Number(query.get('roleid')));
    if (code === CODE.slow) return null;
    if (code === CODE.expired) return answer('激活码已过期');
    if (!player || code !== CODE.good) return answer('激活码错误');
    const own = keptOf(player.role);
    if (own.codes.includes(code)) return answer('该激活码已使用');
    own.codes.push(code);
    server.mails.send(player, {
        title: '礼包兑换',
        sender: '系统',
        content: '您兑换的礼包已到，请查收。',
        items: '6#100&2002#30&3003#1',
    });
    return answer(inGreen('兑换成功，请查收邮件'));
}

/** As the text of a page, which is no part of its markup. */
const escaped = (text: string): string => text.replace(/["&<>]/g, sign => `&#${sign.charCodeAt(0)};`);

const PAGES = { identity: '3', phone: '4' } as const;

/** A page with one button; its second visit does what the button says. */
function identity(server: GameServer, query: URLSearchParams): string {
    const isPhone = query.get('type') === PAGES.phone;
    const player = playerOf(server, query);
    if (query.get('done') && player) {
        Object.assign(keptOf(player.role), isPhone ? { hasPhone: true } : { isVerified: true });
        if (!isPhone) {
            player.session.isAdult = true;
            player.session.send(34001, true);
        }
        tellMember(player);
        return '<meta charset="utf-8"><h1>已完成，请返回游戏</h1>';
    }
    const action = isPhone ? '绑定手机' : '完成认证';
    const fields = ['type', 'user']
        .map(name => `<input type="hidden" name="${name}" value="${escaped(query.get(name) ?? '')}">`)
        .join('');
    return `<meta charset="utf-8"><form>${fields}<button name="done" value="1">${action}</button></form>`;
}

/** What the player's friends may type when they make their roles. */
const tellInviteCode = ({ role, session }: Player): void =>
    session.send(1025, `SG${role.uid.toString(36).toUpperCase()}`);

export default feature({
    welcome(server, player) {
        player.session.send(139009, { level: 0, extra: 0, normalLevel: 0 });
        player.session.send(1027, 1);
        tellInviteCode(player);
        tellGifts(player);
        tellMember(player);
        tellShares(player);
        tellSigns(server, player);
        player.session.send(6019, keptOf(player.role).sayings);
    },
    newDay(server, player) {
        const own = keptOf(player.role);
        own.logins++;
        own.sayings = 0;
        tellGifts(player);
        tellSigns(server, player);
        player.session.send(6019, 0);
    },
    said(_server, player, channel, text) {
        const own = keptOf(player.role);
        if (channel !== CHANNEL.world || !text.includes(SHARED) || own.sayings >= MOST_SHARES) return;
        own.sayings++;
        player.session.send(6019, own.sayings);
    },
    requests: {
        1024({ player }) {
            if (player) tellInviteCode(player);
        },
        139016({ player }) {
            if (player) tellGifts(player);
        },
        139018({ server, player }, id) {
            if (player) claim(server, player, id);
        },
        44029({ server, player }) {
            if (player) share(server, player);
        },
        285003({ server, player }) {
            if (player) tellSigns(server, player);
        },
        285001({ server, player }, type) {
            if (player?.session.understands(type === SIGN.today || type === SIGN.missed)) sign(server, player, type);
        },
    },
    pages: {
        '/api/check_code.php': redeem,
        '/identity': identity,
        '/shared'(server, query) {
            const player = playerOf(server, query);
            if (player) invite(server, player);
            return answer();
        },
        '/phone/code'(server, query) {
            const player = playerOf(server, query);
            const phone = query.get('phone') ?? '';
            if (!player) return answer('请先进入游戏');
            if (!/^1\d{10}$/.test(phone)) return answer('手机号格式错误');
            const code = String(1000 + Math.floor(server.random() * 9000));
            keptOf(player.role).phone = [phone, code];
            server.mails.send(player, {
                title: '手机验证码',
                sender: '系统',
                items: '',
                content: `您的验证码为${code}，请勿告诉他人。`,
            });
            return answer();
        },
        '/phone/bind'(server, query) {
            const player = playerOf(server, query);
            const own = player && keptOf(player.role);
            if (!player || !own?.phone) return answer('请先获取验证码');
            if (own.phone[0] !== query.get('phone') || own.phone[1] !== query.get('code')) return answer('验证码错误');
            own.phone = undefined;
            own.hasPhone = true;
            tellMember(player);
            return answer();
        },
    },
});
