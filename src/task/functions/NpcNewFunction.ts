import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { type Row, row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { CureModel } from '#net/messages/groups/CureModel';
import { RoleModel } from '#net/messages/groups/RoleModel';
import { UnionModel } from '#net/messages/groups/UnionModel';
import { leftEdge } from '#ui/npc/leftEdge';
import { NpcDialogManager } from '#ui/npc/NpcDialogManager';
import { NpcFunction } from '#ui/npc/NpcFunction';
import { PopUpBase } from '#ui/PopUpBase';

const LINK = 194;
const PALACE = 418;
/** What the healer does: for nothing, once in a while, or at once. */
const CURE = { free: 0, paid: 1 };
/** Heights: of the words at least, and below them and the buttons. */
const [LEAST, GAP, MARGIN] = [70, 16, 36];
const HEALERS: readonly number[] = [NpcFunction.yishi, NpcFunction.yishi2];

/** What the first button does; `false`: it could not, and the window stays. */
const ACTIONS: Readonly<Record<number, (type: number) => unknown>> = {
    [NpcFunction.biqi]: () => gd.inst.sendReqEnterArpgMapMessaged(PALACE),
    [NpcFunction.qmxbsz]: enterEvent,
    [NpcFunction.yabiao]: () => escort('护送军需'),
    [NpcFunction.yabiaoKF]: () => escort('护送'),
    [NpcFunction.banghui]: () => UnionModel.ins().send72(),
    [NpcFunction.shenlong]: () => RoleModel.ins().send46(),
};

/** The window of an NPC who does one thing, like the healer. */
export class NpcNewFunction extends skinned(PopUpBase, 'NpcNewFunctionSkin') {
    npcCfg = row('npc');
    /** The daily event that the NPC leads to. */
    type = 0;
    /** Seconds until the healer heals for nothing again. */
    time = 0;
    private clearCDTime = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.addAutoEventListener(() => this.act(this.first()), this.btn_g);
        this.addAutoEventListener(() => this.act(this.second()), this.btn_g2);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.cure, gd.arpgInst);
        if (this.opd.data) this.npcCfg = this.opd.data as Row<'npc'>;
        this.type = Number(this.opd.args[0]) || 0;
        NpcDialogManager.Instance.checkShowH5H5RightActiveCtrl(false); // it would lie over the tasks
        this.showInfo();
    }

    override update(id: number): void {
        if (id === Notif.healCooldownChanged) this.showYiShiCdTime();
        else if (id === Notif.operatorBuffChanged) this.showInfo();
    }

    override onResize(): void {
        Object.assign(this, { x: leftEdge(), y: 0 });
    }

    override closed(): void {
        super.closed();
        NpcDialogManager.Instance.checkShowH5H5RightActiveCtrl(true);
    }

    showInfo(): void {
        const { id, title, depiction } = this.npcCfg;
        this.txt_name.text = title;
        this.txt_des1.runs = Html.toEle(depiction.split('&')[1]);
        this.placeButtons();
        if (HEALERS.includes(id)) CureModel.ins().send1(); // answered by 110003
        this.showLabels();
    }

    private showLabels(): void {
        const { id, button } = this.npcCfg;
        const isHealer = HEALERS.includes(id);
        const [first = '', second = ''] = isHealer ? String(button).split('|') : [String(button)];
        const isServing = isHealer || id in ACTIONS;
        const wait = isHealer && this.time > 0 ? Lang.get('（{0}秒）', this.time) : '';
        this.btn_g.visible = isServing;
        this.btn_g2.visible = isServing && second !== '';
        this.btn_txt.runs = Html.getHTML(first + wait, getCol(LINK), true);
        this.btn_txt2.runs = Html.getHTML(second, getCol(LINK), true);
    }

    private placeButtons(): void {
        const { txt_des1, btn_g, btn_g2, bg, img_paper } = this;
        txt_des1.validate();
        btn_g.y = btn_g2.y = txt_des1.y + Math.max(LEAST, txt_des1.height) + GAP;
        bg.height = this.height = btn_g.y + btn_g.height + MARGIN;
        img_paper.height = btn_g.y - img_paper.y - 2;
    }

    /** Counts down beside the healer's first offer. */
    private showYiShiCdTime(): void {
        this.clearCDTime();
        const count = (left: number): void => {
            this.time = left;
            this.showLabels();
        };
        count(0);
        if (gd.cure.cureCd2 > DateUtil.serverNow()) this.clearCDTime = this.countDown(gd.cure.cureCd2 / 1000, count);
    }

    private act(isDone: boolean): void {
        if (isDone) this.closeUI();
    }

    private first(): boolean {
        const { id } = this.npcCfg;
        if (!HEALERS.includes(id)) return ACTIONS[id]?.(this.type) !== false;
        if (this.time > 0) {
            ncm.err(Lang.get('【提示】60秒内只能治疗一次！！！'));
            return false;
        }
        CureModel.ins().send2(CURE.free);
        return true;
    }

    private second(): boolean {
        CureModel.ins().send2(CURE.paid);
        return true;
    }
}

function enterEvent(type: number): boolean {
    if (type <= 1) return true;
    const event = cm.dailyActivityTime[type];
    const [map] = readNumbers(event?.param ?? '');
    if (map) gd.inst.sendReqEnterArpgMapMessaged(map);
    return event !== undefined;
}

/** Carts are for those who have come far enough. */
function escort(what: string): boolean {
    const { reinlv = 0, level = 0 } = gd.yabiao.getBiaoCheConCfg() ?? {};
    const refuse = (least: string): boolean => {
        ncm.err(Lang.get('达到{0}才能{1}，英雄还需多多历练后再来{1}', least, what));
        return false;
    };
    if (gd.zhuansheng.lv < reinlv) return refuse(Lang.get('{0}转', reinlv));
    if (gd.player.level < level) return refuse(Lang.get('{0}级', level));
    uim.show(UIType.YaBiao);
    return true;
}
