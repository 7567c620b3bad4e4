import { cm } from '#core/cm';
import type { In, Long, MonsterBean } from '#core/contracts/messages';

import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { emIns, late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { Long as Id } from '#net/messages/Long';
import type { MonsterObject } from '#world/entities/objects/MonsterObject';
import { SiegeRecords } from './SiegeRecords';

interface Cart {
    lid: Long;
    x: number;
    y: number;
    hp: number;
    maxHp: number;
}
interface CartRecord {
    monster: MonsterBean | null;
    robUnionId: Long;
}

/** From so many cells on the player has lost its cart. */
const FAR = 10;
/** The teleport to where carts are brought. */
const DESTINATION = 123318;

/** The carts with treasure that guilds escort. */
export class CartRecords extends SiegeRecords {
    unionYaBiaoInfo: In<23134> | null = null;
    unionYaBiaoResult: In<23132> | null = null;
    /** The player is on the road of its guild's cart. */
    isUnionYaBiao = false;
    /** When the player last teleported to the cart. */
    deliverYaBiaoTime = 0;
    /** Guild -> its cart. */
    biaoCheAllEntityInfo: Dict<CartRecord> = {};
    /** The own cart as it was seen, while nothing else is known of it. */
    biaoCheEntityInfo2: Cart | null = null;
    _farAway = false;

    updateUnionYaBiaoInfo(record: In<23134>): void {
        this.unionYaBiaoInfo = record;
        if (!record.cfgId || record.arrive) this.forgetCart(); // it may have ended while the player was away
        this.sendNotif(Notif.guildEscortInfo);
    }

    updateMapUnionYaBiaoInfo(record: CartRecord): void {
        const { monster, robUnionId } = record;
        if (!monster) return;
        const key = monster.createUnion.toString();
        const before = this.biaoCheAllEntityInfo[key];
        this.biaoCheAllEntityInfo[key] = record;
        const own = gd.player.unionid;
        if (!own) return;
        const isRobbedAnew = !before?.robUnionId.equals(robUnionId);
        if (monster.createUnion.equals(own)) {
            if (before && isRobbedAnew) tell('行会护送的帝陵至宝遭到劫掠，请继续护送剩余的至宝到达终点！');
            this.follow(cartOf(monster), true);
        } else if (isRobbedAnew && robUnionId.equals(own) && gd.map.curMapId === cm.deliver[DESTINATION]?.toMapId)
            tell('您的行会成功劫掠帝陵至宝，请尽快拾取战利品！');
    }

    /** The own cart has come into view. */
    updateUnionYaBiao({ id, gridX, gridY, delayhp, maxHp, createUnion }: MonsterObject): void {
        const cart = { lid: id, x: gridX, y: gridY, hp: delayhp, maxHp };
        const monster = this.biaoCheAllEntityInfo[createUnion.toString()]?.monster;
        if (monster) {
            Object.assign(monster, cart, { hp: Id.from(delayhp), maxHp: Id.from(maxHp) });
        } else this.biaoCheEntityInfo2 = cart;
        this.follow(cart, monster !== undefined && monster !== null);
    }

    updateUnionYaBiaoResult(record: In<23132>): void {
        const own = gd.player.unionid;
        if (!own || !record.escortUnionId.equals(own)) return;
        this.unionYaBiaoResult = record;
        this.forgetCart();
        uim.offer(UIType.UnionYaBiaoResult);
        this.sendNotif(Notif.guildEscortResult);
        gd.yabiao.followGuilds(Id.Zero);
    }

    /** The own guild has no cart on its way. */
    private forgetCart(): void {
        const monster = this.biaoCheAllEntityInfo[gd.player.unionid?.toString() ?? '']?.monster;
        for (const cart of [monster, this.biaoCheEntityInfo2]) if (cart) cart.lid = Id.Zero;
    }

    /** `isKnown`: the server has told of the cart, and not only shown it. */
    private follow(cart: Cart, isKnown: boolean): void {
        const own = emIns.firstPlayer;
        this._farAway = own !== undefined && Math.hypot(own.gridX - cart.x, own.gridY - cart.y) > FAR;
        if (isKnown) gd.yabiao.followGuilds(cart.lid);
        else gd.yabiao.startCheck();
        this.sendNotif(Notif.guildCartChanged, cart);
    }
}

const cartOf = ({ lid, x, y, hp, maxHp }: MonsterBean): Cart => ({
    lid,
    x,
    y,
    hp: hp.toNumber(),
    maxHp: maxHp.toNumber(),
});

const tell = (text: string): void => void late.AlertDialog.showAlert(Lang.get(text), Lang.get('提示'));
