import { cm } from '#core/cm';
import type { In, Long } from '#core/contracts/messages';
import type { Place, YaBiaoContract } from '#core/contracts/YaBiaoContract';
import { DataBase } from '#core/DataBase';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Logic } from '#core/Logic';
import { emIns, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { PlayMode } from '#core/registries/PlayMode';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { UIData } from '#core/UIData';
import { EscortModel } from '#net/messages/groups/EscortModel';
import { Long as LongValue } from '#net/messages/Long';
import { clock, type Timer } from '#platform/clock';

const FAR = 10;
const MOVES = 1;
const A_SECOND = 1000;
/** Where the player's own escorts run, unless the cart was seen elsewhere, and those of guilds. */
const [ESCORT_MAP, GUILDS_ROAD] = [5279, 260141];
/** Where notices stand. */
const NOTICE_Y = 150;
/** Pictures of notices: for the player's own cart, and for the guild's. */
const PICTURES = {
    far: ['word_shenlonghy_05', 'word_shenlonghy_08'],
    attacked: ['word_shenlonghy_06', 'word_shenlonghy_09'],
    automatic: ['word_shenlonghy_07', 'word_shenlonghy_10'],
} as const;
const [LOCAL, CROSS_SERVER] = [1, 2];
/** The kind of daily activity in which escorts count double. */
const DOUBLE = 7;
/** The row that leads to who hands out the carts. */
const ESCORT_MASTER = 404;

/** The cart that the player escorts. */
export class YaBiaoData extends DataBase implements YaBiaoContract {
    emsMaxNum = 0;
    emsNum = 0;
    tubao = 0;
    emsId = 0;
    /** The cart that the player follows; zero: there is none. */
    lid: Long = LongValue.Zero;
    /** His own, also while he follows that of his guild. */
    private ownCart: Long = LongValue.Zero;
    localRobCount = 0;
    endTime = 0;
    /** 1 local, 2 on another server's map. */
    emsType = 0;
    emsMaxNumKf = 0;
    emsNumKf = 0;
    emsIdKf = 0;
    kfRobCount = 0;
    emsMove = 0;
    isAuto = false;
    /** Where the cart was seen last. */
    carGridX: number | undefined;
    carGridY: number | undefined;
    private carMapId = ESCORT_MAP;
    _farAway = false;
    private attackedAt = Number.NEGATIVE_INFINITY;
    private notice = 0;
    private autoMark = 0;
    private check: Timer | null = null;
    private noticeEnd: Timer | null = null;

    updateEms(record: In<105002>): void {
        const { countLimit, count, insure, localCfgId, lid, endTime, auto, type } = record;
        Object.assign(this, { emsMaxNum: countLimit, emsNum: count, tubao: insure, emsId: localCfgId, endTime });
        Object.assign(this, { emsType: type, emsMaxNumKf: record.crossCountLimit });
        Object.assign(this, { emsNumKf: record.crossCount, emsIdKf: record.crossCfgId });
        const staysWithGuilds = this.isWithGuilds;
        this.ownCart = lid;
        if (staysWithGuilds) return this.sendNotif(Notif.escortInfoArrived);
        this.lid = lid;
        this.isAuto = auto === 1 || this.emsMove === MOVES; // whoever comes back to a moving cart goes on with it
        if (lid.isZero()) this.ended();
        else {
            this.sendNotif(Notif.escortStarted);
            if (auto === 1) this.autoEms();
            this.startCheck();
        }
        this.sendNotif(Notif.escortInfoArrived);
    }

    /** The guild's cart goes on, or has gone (zero). Away from its road the player's own one comes first. */
    followGuilds(cart: Long): void {
        const isFree = gd.union.isUnionYaBiao || this.ownCart.isZero();
        const lid = isFree && !cart.isZero() ? cart : this.ownCart;
        const isNew = !this.lid.equals(lid);
        this.lid = lid;
        if (lid.isZero()) return this.ended();
        if (isNew) this.sendNotif(Notif.escortStarted); // panels are built anew by it
        if (lid === cart && this.isAuto) this.autoEms();
        this.startCheck();
    }

    /** Whoever leaves the road of the guild's cart isn't called back all the time. */
    leaveGuilds(): void {
        if (this.ownCart.isZero()) this.closeNotice();
        else this.followGuilds(LongValue.Zero);
    }

    getEmsResult(record: In<105003>): void {
        uim.offer(UIType.YaBiaoResult, new UIData(record));
        uim.hide(UIType.YaBiao);
        if (!this.isWithGuilds) this.ended();
    }

    updateRobCount({ localRobCount, crossRobCount }: In<105010>): void {
        this.localRobCount = localRobCount;
        this.kfRobCount = crossRobCount;
    }

    updateEmsState(moving: number): void {
        this.emsMove = moving;
        this.isAuto = moving === MOVES;
        this.sendNotif(Notif.escortPauseChanged);
    }

    /** The player follows the cart by itself. */
    autoEms(): void {
        gd.arpgInst.setAutoFight(PlayMode.escort);
    }

    showAutoMark(show: boolean): void {
        if (show && !this.autoMark) this.autoMark = this.showPicture('automatic');
        else if (!show && this.autoMark) {
            ncm.hideImage(this.autoMark);
            this.autoMark = 0;
        }
    }

    /** The carts that the player may escort here; 0: none. */
    getBiaoCheGroup(): number {
        const { level } = gd.player;
        const fits = ({ reinlv, level: least }: Row<'biaoche'>): boolean =>
            (reinlv > 0 || least > 0) && gd.zhuansheng.lv >= reinlv && level >= least;
        return this.rowsHere().reduce((group, row) => (fits(row) ? row.group : group), 0);
    }

    getBiaoCheConCfg(): Row<'biaoche'> | undefined {
        return this.rowsHere().find(row => row.biaolv === 1);
    }

    isDoubleEms(): boolean {
        return Object.values(cm.dailyActivityTime).some(
            ({ id, activityType }) => activityType === DOUBLE && DateUtil.checkDailyState(id) === 1,
        );
    }

    /** Takes a cart, a better one if it was chosen, and goes to who hands it out. */
    requestStart(cfgId: number): void {
        if (cfgId > 1 && cfgId > this.emsId) EscortModel.ins().send5(0, 0, 1);
        EscortModel.ins().send1(1);
        Logic.deliverToFindNpc(Number.parseInt(cm.bossTiaoZhan[ESCORT_MASTER]?.deliver ?? '', 10) || 0);
    }

    underAttack(): void {
        this.attackedAt = clock.now;
        this.updateNotice();
    }

    /** Looks once a second how far the cart is. */
    startCheck(): void {
        clock.cancel(this.check);
        this.check = clock.every(A_SECOND, () => this.updateDistance());
    }

    closeNotice(): void {
        clock.cancel(this.check);
        this.check = null;
        this.carGridX = this.carGridY = undefined;
        this.clearAttackNotice();
    }

    get place(): Place | null {
        const { lid, carGridX: gridX, carGridY: gridY, carMapId } = this;
        const cart = emIns.getEntity(lid.toString());
        if (cart) return { mapId: gd.map.curMapId, gridX: cart.gridX, gridY: cart.gridY };
        const guilds = gd.union.biaoCheAllEntityInfo[gd.player.unionid?.toString() ?? '']?.monster;
        if (guilds?.lid.equals(lid)) return { mapId: GUILDS_ROAD, gridX: guilds.x, gridY: guilds.y };
        return gridX === undefined || gridY === undefined ? null : { mapId: carMapId, gridX, gridY };
    }

    getFarWay(): boolean {
        return gd.union.isUnionYaBiao ? gd.union._farAway : this._farAway;
    }

    clearAttackNotice(): void {
        clock.cancel(this.noticeEnd);
        if (this.notice) ncm.hideImage(this.notice);
        this.notice = 0;
    }

    /** He goes beside the cart of his guild, whatever becomes of his own. */
    private get isWithGuilds(): boolean {
        return gd.union.isUnionYaBiao && !this.lid.isZero() && !this.lid.equals(this.ownCart);
    }

    private ended(): void {
        this.emsMove = 0; // the next cart stands at first
        this.sendNotif(Notif.escortEnded);
        this.closeNotice();
    }

    private rowsHere(): Row<'biaoche'>[] {
        const other = gd.boss.iskuafumap(gd.map.curMapId) ? LOCAL : CROSS_SERVER;
        return Object.values(cm.biaoche).filter(({ type }) => type !== other);
    }

    private updateDistance(): void {
        const { union } = gd;
        if (union.isUnionYaBiao) {
            const own = union.biaoCheAllEntityInfo[gd.player.unionid?.toString() ?? '']?.monster;
            const cart = own ?? union.biaoCheEntityInfo2;
            union._farAway = !cart || isFar(cart.x, cart.y);
        } else if (!this.lid.isZero()) {
            const cart = emIns.getEntity(this.lid.toString());
            if (cart) this.cartSeen(cart);
            this._farAway = !cart || isFar(cart.gridX, cart.gridY);
        } else {
            this._farAway = false;
            return this.ended();
        }
        this.updateNotice();
    }

    /** Nobody tells whether the cart moves: it does if it stands elsewhere than a second ago. */
    private cartSeen({ gridX, gridY }: { gridX: number; gridY: number }): void {
        const moves = Number(gridX !== this.carGridX || gridY !== this.carGridY);
        Object.assign(this, { carGridX: gridX, carGridY: gridY, carMapId: gd.map.curMapId });
        if (moves !== this.emsMove) this.updateEmsState(moves);
    }

    /** What is worse comes first: an attack, then that the cart is out of reach. */
    private updateNotice(): void {
        this.clearAttackNotice();
        const isAttacked = clock.now - this.attackedAt < A_SECOND;
        if (!isAttacked && !this.getFarWay()) return;
        this.notice = this.showPicture(isAttacked ? 'attacked' : 'far');
        this.noticeEnd = clock.after(A_SECOND, () => this.clearAttackNotice());
    }

    private showPicture(kind: keyof typeof PICTURES): number {
        return ncm.showImage(PICTURES[kind][gd.union.isUnionYaBiao ? 1 : 0], NOTICE_Y);
    }
}

function isFar(x: number, y: number): boolean {
    const { firstPlayer } = emIns;
    return !firstPlayer || Math.hypot(x - firstPlayer.gridX, y - firstPlayer.gridY) > FAR;
}
