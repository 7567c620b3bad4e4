/*
 * Shows the guild's red packets, lets the player grab one and lists who gave and who got. The
 * window keeps no packets of its own: it asks with send39 and draws from gd.union once
 * guildRedPacketsArrived comes. Hints, gifts and grabs only make it ask again, so what is shown
 * follows the server's list.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { ResKind, ResUrl } from '#core/ResUrl';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import { skinned } from '#kit/skins/skinned';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { Easing } from '#platform/tween';
import { UIBase } from '#ui/UIBase';
import { followEnd } from '../../shared/followEnd';

const MONEY = 2;
const [FULL_TURN, TURNS] = [360, 1000];

/** Money that members of the guild give away, and who got how much of it. */
export class UnionPopRedInfo extends skinned(UIBase, 'UnionPopRedInfoSkin') {
    private stopTurning: (() => void) | null = null;

    override myCreated(): void {
        super.myCreated();
        // Falls back to the item's number as the picture's name if the table has no row or no icon
        // for it.
        this.img_money.source = ResUrl.url(cm.item[MONEY]?.[ITEM.icon] ?? MONEY, ResKind.item);
        this.addAutoEventListener(this.grab, this.btn_q);
        this.addAutoEventListener(() => uim.show(UIType.UnionRedPackDialog), this.btn_fa);
        followEnd(this, this.sc_log);
    }

    override refr(): void {
        super.refr();
        // Forgets the turn of an earlier opening. Otherwise the ??= in toInitBaseInfo would take
        // it for a running one and start none.
        this.stopTurning = null;
        this.bindSubject(gd.union, gd.bag);
        this.asks(() => UnionModel.ins().send39());
        this.showMoney();
        this.toInitBaseInfo();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.currenciesChanged) this.redraw(this.showMoney);
        else if (id === Notif.guildRedPacketHint || id === Notif.guildRedPacketSent) UnionModel.ins().send39();
        else if (id === Notif.guildRedPacketsArrived) this.redraw(this.toInitBaseInfo);
        else if (id === Notif.guildRedPacketGrabbed) {
            this.txt_lq.text = `${(data as In<23038>).money}${Lang.get('灵符')}`;
            // The grabbed packet still counts as free in gd.union, so a new list is asked for.
            UnionModel.ins().send39();
        }
    }

    /**
     * Packets the player hasn't had and that aren't marked isNull. The filter keeps the order of
     * the list, so the last one is the newest.
     */
    private get free() {
        return gd.union.unionRedPackList.filter(({ isGet, isNull }) => !isGet && !isNull);
    }

    private showMoney(): void {
        this.txt_money.text = gd.bag.allmoney;
    }

    private grab(): void {
        const packet = this.free.at(-1);
        if (packet) UnionModel.ins().send37(packet.redPackId);
        else ncm.err(Lang.get('暂无红包可领'));
    }

    private toInitBaseInfo(): void {
        const { unionRedPackList, unionRedPackRecordList } = gd.union;
        const { free } = this;
        // Reads what is left of the newest packet, even if the player has had his share of it.
        // With an empty list it shows 0, the length of free.
        this.txt_left.text = `${unionRedPackList.at(-1)?.surplusRedPack ?? free.length}${Lang.get('个')}`;
        const news = [
            ...unionRedPackList.map(({ sendTime, name, money }) => ({
                time: sendTime,
                text: `${name}${Lang.get('发放了')}${money}${Lang.get('灵符红包')}`,
            })),
            ...unionRedPackRecordList.flatMap(record =>
                record
                    ? {
                          time: record.robTime,
                          text: `${record.robber}${Lang.get('抢到了')}${record.money}${Lang.get('灵符')}`,
                      }
                    : [],
            ),
        ];
        // Gifts and grabs are merged by time, oldest on top. At equal times a gift stays above a
        // grab, since the sort is stable and gifts were put in first.
        this.txt_log.text = news
            .sort((a, b) => a.time - b.time)
            .map(({ text }) => text)
            .join('\n');
        const newest = free.at(-1);
        // With nothing free the last wish stays.
        if (newest) this.txt_wish.text = newest.content;
        // An empty text instead of 0.
        this.txt_count.text = free.length || '';
        this.img_count.visible = this.img_eff.visible = free.length > 0;
        // Redraws come often, so ??= leaves a running turn alone and starts one only if there is
        // none.
        if (!free.length) this.stopTurning?.();
        else this.stopTurning ??= this.turn();
    }

    /** The glow behind the packets turns as long as there are some. */
    private turn(): () => void {
        this.img_eff.rotation = 0;
        const turning = this.tween(this.img_eff)
            .to({ rotation: FULL_TURN }, TURNS, Easing.Linear.None)
            .set({ rotation: 0 })
            .loop();
        return () => {
            turning.stop();
            this.stopTurning = null;
        };
    }
}
