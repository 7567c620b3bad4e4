import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { BossConst } from '#core/contracts/BossContract';
import type { BossEntry } from '#core/contracts/types';
import { DateUtil } from '#core/DateUtil';
import { FilterUtil } from '#core/FilterUtil';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import { getCol } from '#core/text/getCol';
import { UIData } from '#core/UIData';
import { skinned } from '#kit/skins/skinned';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { hasWindow } from '#ui/hasWindow';
import { PopUpBase } from '#ui/PopUpBase';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { standIn } from '../lists/monsterStage';
import { BossData } from '../model/BossData';
import { firstNumber } from '../model/monsters';

/** Map types of the pages. */
const MAP_TYPES: Record<number, number> = { [BossConst.Boss_page_Yw]: 1, [BossConst.Boss_page_Mj]: 6 };
/** The setting with the first day on which double rewards are offered. */
const DOUBLE_FROM = 26101;
const RULES = 1147;
/** Maps of this class know no settings. */
const NO_SETTINGS = 5;
/** Between two tries to enter a map. */
const PAUSE = 1000;
const REWARD_MARK = 5;
const [LABEL, COUNT, OWNER, NOBODY] = [48, 65, 57, 46];

const isOpen = ({ mapcfg }: BossEntry): boolean => Logic.checkCondition(mapcfg.condition);

/** Field bosses, each on its own map: the living ones first, those that are still closed last. */
export class BossARPGListPop extends skinned(PopUpBase, 'BossListPopSkin') {
    pageType: number = BossConst.Boss_page_Yw;
    /** The map to choose when the list arrives. */
    mapId = 0;
    private enterbol = true;
    private chosen: BossEntry | null = null;
    private stopRestoring = (): void => {};
    private stopReturning = (): void => {};
    private readonly animation = new UIMonsterAnimation();

    get mapType(): number {
        return MAP_TYPES[this.pageType] ?? 0;
    }

    override myCreated(): void {
        super.myCreated();
        Object.assign(this.scro, { bars: 'on', bounces: false });
        this.hold(this.list_boss.onItemTap(entry => this.choose(entry as BossEntry)));
        this.hold(this.btn_hh.onChange(isOn => this.set(isOn)));
        this.hold(this.btn_double.onChange(() => this.double()));
        this.addAutoEventListener(this.enter, this.btn_tz);
        this.addAutoEventListener(this.openOverview, this.btn_tx);
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.btn_gz);
        this.btn_tx.visible = hasWindow(UIType.BossRemindPop);
        this.btn_double.visible = gd.serv.openDay >= firstNumber(globalText(DOUBLE_FROM));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss, gd.bag);
        this.pageType = BossConst.Boss_page_Yw;
        this.mapId = Number(this.opd.args[1] ?? 0);
        this.enterbol = true;
        BossData.popMPTypeArr = [this.mapType];
        if (uim.getUI(UIType.BossReviveTips) && BossData.mapPlayType === this.mapType) uim.hide(UIType.BossReviveTips);
        this.showList();
        this.ask();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.fieldBossListChanged && data === this.mapType) this.redraw(this.showList);
    }

    override closed(): void {
        super.closed();
        BossData.popMPTypeArr = null;
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    private showList(): void {
        const { boss } = gd;
        const all = boss.getBossListByType(this.mapType, BossConst.Play_Arpg);
        const open = all.filter(isOpen).sort((a, b) => a.dieState - b.dieState || a.mapcfg.sort - b.mapcfg.sort);
        const entries = [...open, ...all.filter(entry => !isOpen(entry))];
        this.list_boss.items = entries;
        for (const button of [this.btn_tz, this.btn_hh, this.btn_double]) button.enabled = entries.length > 0;
        this.showCounts();
        const wanted = this.mapId || (this.chosen?.mapcfg.id ?? 0);
        const entry = entries.find(({ mapcfg }) => mapcfg.id === wanted) ?? entries[0];
        if (!entry) return;
        this.choose(entry);
        if (this.mapId) this.list_boss.reveal(this.list_boss.selectedIndex);
        this.mapId = 0;
    }

    /** Challenges that are left, and when the next one comes back. */
    private showCounts(): void {
        const { arpgMapInfo, arpgMapTimeDic } = gd.boss;
        const info = arpgMapInfo[this.mapType];
        if (!info) return;
        const counts = Html.str(`${info.curNum}/${info.maxNum}`, getCol(COUNT));
        this.txt_num.runs = Html.toEle(Html.str(Lang.get('剩余挑战次数：'), getCol(LABEL)) + counts);
        this.stopRestoring();
        this.txt_time.text = '';
        const show = (left: number): void => {
            const time = Html.str(DateUtil.getTimeStrHMS(left), Html.New101);
            this.txt_time.runs = left ? Html.toEle(Lang.get('{0}后恢复1次', time)) : null;
        };
        this.stopRestoring = this.countFrom(arpgMapTimeDic[this.mapType] ?? 0, show, () => this.ask());
    }

    private choose(entry: BossEntry): void {
        const { mapcfg, ownerName, forgeryId } = entry;
        const { arpgBossSetDic, bossDoubleDic, arpgBossTimeDic } = gd.boss;
        this.chosen = entry;
        this.list_boss.selectedIndex = this.list_boss.items.getItemIndex(entry);
        this.txt_owner.text = Lang.get('当前归属：{0}', ownerName || Lang.get('无'));
        this.txt_owner.color = getCol(ownerName ? OWNER : NOBODY);
        standIn(this.model_gro, this.animation, mapcfg.monsterId);
        this.txt_name.text = cm.getMonsterConfig(mapcfg.monsterId)?.name ?? '';
        const away = arpgBossTimeDic[mapcfg.id] ?? 0;
        const isGrey = away > 0 || (!isOpen(entry) && forgeryId <= 0);
        this.btn_tz.filters = isGrey ? [FilterUtil.FILTER_GRAY] : null; // it acts all the same
        this.btn_hh.selected = arpgBossSetDic[mapcfg.id] === 1;
        this.btn_double.selected = bossDoubleDic[mapcfg.id] === 1;
        const slots = BoxUtil.getBoxList(firstNumber(mapcfg.showRewards)) ?? [];
        this.reward_list.items = slots.map(slot => Object.assign(slot, { times: REWARD_MARK }));
        this.stopReturning();
        this.txt_return.text = '';
        this.stopReturning = this.countFrom(away, left => {
            this.txt_return.text = left ? Lang.get('{0}后复活', DateUtil.getTimeStrHMS(left)) : '';
        });
    }

    /** Counts seconds down that the server told as such. */
    private countFrom(seconds: number, tick: (left: number) => void, end?: () => void): () => void {
        if (seconds <= 0) return () => {};
        return this.countDown(DateUtil.serverNow() / 1000 + seconds, tick, end);
    }

    private ask(): void {
        PlayModel.ins().send9(this.mapType);
    }

    private enter(): void {
        if (!this.enterbol || !this.chosen) return;
        this.enterbol = false;
        this.later(PAUSE, () => {
            this.enterbol = true;
        });
        gd.inst.sendReqEnterArpgMapMessaged(this.chosen.mapcfg.id);
    }

    private openOverview(): void {
        uim.show(UIType.BossRemindPop, new UIData(gd.boss.getBossListByType(1, BossConst.Play_Arpg)));
    }

    /** Reminds the player when the boss is back, or no longer. */
    private set(isOn: boolean): void {
        if (this.chosen) PlayModel.ins().send14(this.chosen.mapcfg.id, Number(isOn));
    }

    private double(): void {
        const { chosen } = this;
        if (!chosen) return;
        const isOn = gd.boss.bossDoubleDic[chosen.mapcfg.id] === 1;
        if (gd.map.config?.cls === NO_SETTINGS) {
            this.btn_double.selected = isOn;
            ncm.err(Lang.get('该场景无法进行设置'));
        } else PlayModel.ins().send27(chosen.mapcfg.id, Number(!isOn));
    }
}
