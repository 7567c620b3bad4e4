import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import { checkCostItems } from '#core/costs/costs';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { ITEM } from '#core/tables/item';
import { readCost, readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ActivityModel } from '#net/messages/groups/ActivityModel';
import { AlertDialog } from '#ui/alerts/AlertDialog';
import { ActivityPage } from '../ActivityPage';
import { ActivityChongwuleyuanRender, type PetEgg } from './ActivityChongwuleyuanRender';

const ASK = 231;
/** By then the server has said what was in an egg, or that it stays closed. */
const PATIENCE = 3000;
/** A film that can't be loaded keeps nobody waiting. */
const LONGEST = 1500;

/** Eggs of pets: each costs more than the last one, and holds one of the prizes. */
export class ActivityChongwuleyuan extends skinned(ActivityPage, 'ActivityChongwuleyuanSkin') {
    /** The prize that was won last, when it was shown; `null`: none yet, `undefined`: nothing was shown. */
    private lastRewardIndex: number | null | undefined;

    override myCreated(): void {
        super.myCreated();
        this.list_render.itemRenderer = ActivityChongwuleyuanRender;
        this.list_render.onItemTap((egg, { index }) => this.ask(egg as PetEgg, index));
        this.addAutoEventListener(() => {
            this.grp_tip.visible = false;
            gd.activity.clickChongwuleyuan = true;
        }, this.btn_sure);
    }

    override refr(): void {
        super.refr();
        this.showTimeLeft(this.txt_time);
        this.grp_tip.visible = false;
        gd.activity.clickChongwuleyuan = true;
        this.updateInfo();
    }

    override update(id: number): void {
        if (id === Notif.wheelStateChanged) this.redraw(this.updateInfo);
    }

    private get wheel(): In<4087> | undefined {
        return gd.activity.fuliWheelInfo[this.actMsg.id];
    }

    /** What the next egg costs; `undefined`: all are open. */
    private get cost(): { id: number; count: number } | undefined {
        return readCost(String(this.actMsg.param))[this.wheel?.alreadyExtractIndex.length ?? 0];
    }

    private updateInfo(): void {
        const { alreadyExtractIndex: won = [], preReward = [] } = this.wheel ?? {};
        const prizes = cm.fuliwheel[this.actMsg.id] ?? {};
        const keys = Object.keys(prizes).map(Number);
        this.list_item.items = keys.flatMap(key => {
            const prize = BoxUtil.getOne(prizes[key]?.item ?? '');
            return prize ? Object.assign(prize, { selected: won.includes(key) }) : [];
        });
        const held = Object.fromEntries(preReward.map(entry => readNumbers(entry)).map(([prize, egg]) => [egg, prize]));
        this.list_render.items = keys.map((key, index): PetEgg => {
            const prize = held[key];
            return { index, isOpen: prize !== undefined, itemStr: prizes[prize ?? -1]?.item ?? '' };
        });
        const { cost } = this;
        const name = cm.item[cost?.id ?? 0]?.[ITEM.name] ?? '';
        this.txt_cost.runs = Html.toEle(cost ? Lang.get('开启宠物蛋需要：') + cost.count + name : '');
        if (this.wheel) this.showPrize(won.at(-1) ?? null);
    }

    /** Those that were won before the page opened are only remembered. */
    private showPrize(key: number | null): void {
        const isNew = this.lastRewardIndex !== undefined && key !== null && key !== this.lastRewardIndex;
        this.lastRewardIndex = key;
        if (!isNew) return;
        this.item.data = BoxUtil.getOne(cm.fuliwheel[this.actMsg.id]?.[key]?.item ?? '');
        this.grp_tip.visible = true;
    }

    private ask(egg: PetEgg, at: number): void {
        const { cost } = this;
        if (!cost || egg.isOpen) return;
        if (!gd.activity.showTipsbox231) return this.open(cost, at);
        const answered = (answer: number): void => {
            if (answer === AlertDialog.AGREE_SELECT) gd.activity.showTipsbox231 = false;
            if (AlertDialog.isAgreed(answer)) this.open(cost, at);
        };
        AlertDialog.showAlertById(ASK, new CallBack3(answered), [cost.count]);
    }

    private open({ id, count }: { id: number; count: number }, at: number): void {
        const { activity } = gd;
        const send = (): void => ActivityModel.ins().send291(this.actMsg.id, at);
        if (!checkCostItems(`${id}#${count}`)) return send(); // the server says what lacks
        if (this.grp_tip.visible) return ncm.err(Lang.get('请先收下已获得的奖励'));
        const cell = this.list_render.getCell(at);
        if (!activity.clickChongwuleyuan || !(cell instanceof ActivityChongwuleyuanRender)) return;
        activity.clickChongwuleyuan = false;
        let isSent = false;
        const opened = (): void => {
            if (isSent || !this.inView) return;
            isSent = true;
            send();
            this.later(PATIENCE, () => this.unlock());
        };
        cell.crack(opened);
        this.later(LONGEST, opened);
    }

    private unlock(): void {
        if (this.grp_tip.visible) return;
        gd.activity.clickChongwuleyuan = true;
        this.updateInfo();
    }
}
