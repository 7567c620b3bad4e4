import { BoxUtil } from '#core/BoxUtil';
import { CallBack3 } from '#core/CallBack3';
import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { JixiantiaozhanModel } from '#net/messages/groups/JixiantiaozhanModel';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { UIBase } from '#ui/UIBase';
import { standIn } from '../lists/monsterStage';
import { AWAY, HERE } from '../lists/respawn';
import { endOfDay, isOpenNow, purchase, rankingEvery } from './day';
import { ownPlace, TODAY } from './own';

/** Texts: the rules, and the questions before an entry is bought and before a fight is skipped. */
const TEXT = { rules: 2877, buy: 2878, quick: 2879 };
/** "product|instance|activity": the privilege, and what it is for. */
const PRIVILEGE = 43440;
/** What entries cost. */
const MONEY = 6;
const [DAY, PAUSE] = [86_400, 1000];

const nameOf = (itemId: number): string => String(cm.item[itemId]?.[ITEM.name] ?? '');

/** The extreme challenge: who has done most damage, and the way into the next fight. */
export class JiXianTiaoZhanView extends skinned(UIBase, 'JiXianTiaoZhanSkin') {
    /** No sooner than then, in ms of the server, the player may enter again. */
    private upTime = 0;
    private stopCounting = (): void => {};
    private readonly animation = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this.hold(this.rg_rank.onChange(() => this.askForRanking()));
        this.addAutoEventListener(this.enter, this.btn_go);
        this.addAutoEventListener(this.skip, this.btn_go1);
        this.addAutoEventListener(this.buy, this.btn_add);
        this.addAutoEventListener(() => Logic.toPay(this.product), this.btn_buy);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(TEXT.rules)), this.btn_lang);
        this.addAutoEventListener(() => uim.show(UIType.JiXianRewardPop), this.btn_reward);
        this.addAutoEventListener(() => this.explain(true), this.btn_ztl);
        this.addAutoEventListener(() => this.explain(false), this.rect);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.jixiantiaozhanData, gd.bag);
        this.rg_rank.selectedValue = this.rg_rank.buttons[0]?.value ?? null;
        this.explain(false);
        this.asks(this.beginDay);
        this.showRanking();
        this.showRecord();
    }

    override update(id: number): void {
        if (id === Notif.extremeRecordChanged) this.redraw(this.showRecord);
        if (id === Notif.extremeRecordChanged || id === Notif.extremeRankArrived) this.redraw(this.showRanking);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
        uim.hide(UIType.JiXianRewardPop);
    }

    private get ranking(): number {
        return Number(this.rg_rank.selectedValue ?? TODAY);
    }

    /** The one challenge that runs; more than one can only be a mistake. */
    private get activity(): Row<'activitys'> | undefined {
        return gd.jixiantiaozhanData.getActCfgs()[0];
    }

    /** The product that brings the privilege; 0: it is not for sale here. */
    private get product(): number {
        const [product = 0, instance, activity] = globalText(PRIVILEGE).split('|').map(Number);
        const { activity: own } = this;
        return own && Number(own.param) === instance && own.id === activity ? product : 0;
    }

    private get entries(): number {
        const { usrExtraCount = 0, fightCount = 0 } = gd.jixiantiaozhanData.jixianInfo ?? {};
        return usrExtraCount - fightCount;
    }

    private beginDay(): void {
        JixiantiaozhanModel.ins().send1();
        JixiantiaozhanModel.ins().send7(this.ranking);
        this.showTime();
    }

    private askForRanking(): void {
        JixiantiaozhanModel.ins().send7(this.ranking);
        this.showRanking();
    }

    /** What the privilege brings. */
    private explain(isShown: boolean): void {
        this.gp_zhentao.visible = isShown;
    }

    private showRanking(): void {
        this.list_rank.items = gd.jixiantiaozhanData.getRanklistByType(this.ranking) ?? [];
        const { rank, name, damage } = ownPlace(this.ranking);
        this.txt_myRank.text = rank ? String(rank) : Lang.get('未上榜');
        this.txt_myname.text = name;
        this.txt_myhint.text = Html.numToWan3(damage);
    }

    private showRecord(): void {
        const { usrExtraCount = 0, privilege = 0 } = gd.jixiantiaozhanData.jixianInfo ?? {};
        this.txt_num.text = `${this.entries}/${usrExtraCount}`;
        this.txt_ztl.text = Lang.get(privilege ? '已激活' : '未激活');
        this.txt_ztl.color = getCol(privilege ? HERE : AWAY);
        this.img_r.visible = privilege > 0;
        this.list_reward.items = Object.values(cm.jixianShanghaiCfg)
            .filter(({ isShow }) => isShow === 1)
            .flatMap(({ reward }) => BoxUtil.getItemOrBox(reward));
        const running = gd.jixiantiaozhanData.getActCfgs();
        if (running.length !== 1) ncm.err(Lang.get('配置错误'));
        const { product } = this;
        this.grp_privilege.visible = product > 0 || privilege > 0;
        this.btn_buy.visible = product > 0 && !privilege;
        this.btn_buy.label = `￥${cm.recharge[product]?.rmb ?? ''}`;
        standIn(this.gp_model, this.animation, Number(running[0]?.picture ?? 0));
    }

    private showTime(): void {
        this.txt_guilv.text = Lang.get('排行每{0}分钟刷新一次', rankingEvery());
        this.stopCounting();
        this.stopCounting = this.countDown(endOfDay(), left => {
            const text = left > DAY ? DateUtil.getLeftTimeStr2(left) : DateUtil.getLeftTimeStr3(left);
            this.txt_time.text = left > 0 ? text : Lang.get('活动已结束');
        });
    }

    private enter(): void {
        const now = DateUtil.serverNow();
        if (now < this.upTime) ncm.err(Lang.get('操作过于频繁'));
        else if (this.entries <= 0) ncm.err(Lang.get('次数已用完！'));
        else {
            this.upTime = now + PAUSE;
            JixiantiaozhanModel.ins().send3();
        }
    }

    private skip(): void {
        const [itemId = 0, count = 0] = readNumbers(String(this.activity?.remarks ?? ''));
        if (!isOpenNow()) ncm.err(Lang.get('不在活动时间内。'));
        else if (this.entries <= 0) ncm.err(Lang.get('次数已用完！'));
        else if (this.activity)
            ask(Lang.get(TEXT.quick, `${count}${nameOf(itemId)}`), () => JixiantiaozhanModel.ins().send4());
    }

    private buy(): void {
        const { activity } = this;
        const bought = gd.jixiantiaozhanData.jixianInfo?.buyCount ?? 0;
        if (!isOpenNow()) {
            ncm.err(Lang.get('不在活动时间内，无法购买。'));
            return;
        }
        if (!activity) return;
        const { most, price } = purchase(activity);
        if (bought >= most) ncm.err(Lang.get('今日已达到购买上限！'));
        else
            ask(Lang.get(TEXT.buy, `${price}${nameOf(MONEY)}`, `${bought}/${most}`), () =>
                JixiantiaozhanModel.ins().send5(),
            );
    }
}

function ask(question: string, agreed: () => void): void {
    const { AlertDialog } = late;
    const answered = new CallBack3((answer: number) => AlertDialog.isAgreed(answer) && agreed());
    AlertDialog.showAlert(question, '', [Lang.get('取 消'), Lang.get('确 定')], answered);
}
