import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import type { GridData } from '#core/grids/GridData';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { late, uim } from '#core/late';
import { Notif } from '#core/Notif';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { UIData } from '#core/UIData';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import { skinned } from '#kit/skins/skinned';
import { BossModel } from '#net/messages/groups/BossModel';
import { PlayModel } from '#net/messages/groups/PlayModel';
import { leaveWindow } from '#ui/travelFrom';
import { BossTravelPage } from '../lists/BossTravelPage';
import { listWelfare } from '../lists/order';
import { AWAY, HERE, showReturn } from '../lists/respawn';
import { type BossRow, Category } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossMiZangRender } from './BossMiZangRender';
import { askedBy, canFight, dropsText, prizes } from './welfare';

/** Settings: when the line about helping others shows, and "worth of one time#most". */
const ASSISTS = { shown: 43450, worth: 43406 };
const RULES = 2613;
/** The grade whose bosses a card opens for a day. */
const CARD_GRADE = 3;
const CARD = 40051213;
const [ITEM_TIP, FROM_PAGE] = [1, 3];

/** Bosses that leave something for a player a few times a day. */
export class BossMiZangView extends skinned(BossTravelPage, 'BossMiZangViewSkin') {
    protected override readonly type1 = Category.welfare;
    protected override readonly grades = { names: 43403, conditions: 43404 };
    protected override readonly cell: RendererClass = BossMiZangRender;
    private stopCounting = (): void => {};

    override myCreated(): void {
        super.myCreated();
        this.txt_lang.runs = Html.toEle(Html.str(Lang.get('奖励规则'), undefined, true));
        const card = `<a href="event:item|3|${CARD}"><font color="#28EF01"><u>${Lang.get('福利特权卡')}</u></font></a>`;
        this.txt_tequan.runs = Html.toEle(Lang.get('使用{0}，当日可随意进入', card));
        this.hold(this.txt_tequan.onLink(link => this.onLink(link)));
        this.hold(this.relive_check.onChange(() => this.remind()));
        this.addAutoEventListener(() => uim.showOrHide(UIType.HelpDescPop, new UIData(RULES)), this.txt_lang);
        this.addAutoEventListener(() => this.go(), this.btn_gojisha);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss);
        BossModel.ins().send18();
        BossModel.ins().send21();
        this.updateXieZhu();
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.bossDropCountsChanged || id === Notif.bossOwnershipChanged) this.redraw(this.relistDrops);
        else if (id === Notif.bossAssistCountsChanged) this.redraw(this.updateXieZhu);
        else if (id === Notif.bossRespawnTimesChanged) this.redraw(this.relistDrops);
        else super.update(id, data);
    }

    override updateList(): void {
        super.updateList();
        this.txt_tequan.visible = this.txt_tequan.includeInLayout = this.selectRadioValue === CARD_GRADE;
    }

    override dispose(): void {
        super.dispose();
        gd.boss.fuliSel = 1;
    }

    /** How often the chosen boss still leaves something, and whether it can be fought now. */
    updateNum(): void {
        const { cfg } = this;
        if (!cfg) return;
        this.txt_num.runs = Html.toEle(dropsText(firstNumber(cfg.showid)));
        this.updateHint(this.btn_gojisha, canFight(cfg));
    }

    /** What the player has got for helping others. */
    updateXieZhu(): void {
        const [worth = 0, most = 0] = readNumbers(globalText(ASSISTS.worth));
        this.txt_lingfu.text = `${gd.boss.getBossAssistInfo(Category.welfare) * worth}/${most}`;
        this.grp_xiezhu.visible = Logic.checkCondition(globalText(ASSISTS.shown));
    }

    protected override get rememberedGrade(): number {
        return gd.boss.fuliSel;
    }

    protected override set rememberedGrade(grade: number) {
        gd.boss.fuliSel = grade;
    }

    protected override findRows(): BossRow[] {
        return listWelfare(this.type1, this.selectRadioValue);
    }

    protected override rewardsOf(row: BossRow): GridData[] {
        return prizes(row);
    }

    protected override describe(row: BossRow, monster: Row<'monster'>): void {
        super.describe(row, monster);
        this.txt_name.text = row.typeName;
        this.txt_tips.runs = Html.toEle(row.txt);
        this.relive_check.selected = gd.boss.reliveSet.includes(row.type);
        this.refreshTime();
        this.updateNum();
        const way = cm.deliver[firstNumber(row.deliver)];
        const { text, isMet } = way ? askedBy(way) : { text: '', isMet: false };
        this.txt_condition.text = text;
        this.txt_condition.color = getCol(isMet ? HERE : AWAY);
        this.btn_gojisha.label = Lang.get(Logic.checkCondition(row.condition2) ? '前往击杀' : '解锁特权');
    }

    private refreshTime(): void {
        this.stopCounting();
        if (this.cfg) this.stopCounting = showReturn(this, this.txt_time, firstNumber(this.cfg.showid), '剩余复活：');
    }

    /** Drops or lives have changed: the red dots of the list, too, depend on them. */
    private relistDrops(): void {
        this.updateList();
        this.refreshTime();
        this.updateNum();
    }

    private remind(): void {
        const { cfg } = this;
        if (cfg) PlayModel.ins().send45(cfg.type, gd.boss.reliveSet.includes(cfg.type) ? 0 : 1);
    }

    /** To the boss, or to the privilege that it asks for. */
    private go(): void {
        const { cfg } = this;
        if (!cfg) return;
        if (Logic.checkCondition(cfg.condition2)) {
            Logic.deliverToFindNpc(firstNumber(cfg.deliver), true, { prey: firstNumber(cfg.showid) });
        } else Logic.checkLinkOpen2(Logic.checkCondition(cfg.condition3) ? cfg.deliver2 : cfg.deliver3);
        leaveWindow(this);
    }

    private onLink(link: string): void {
        const itemId = Number(link.split('|')[2]);
        const config = cm.item[itemId];
        if (!config) return;
        const { x, y } = this.txt_tequan.toStage(0, 0);
        late.TipsManager.showTips(ITEM_TIP, { itemId, config, count: 1 }, FROM_PAGE, x, y);
    }
}
