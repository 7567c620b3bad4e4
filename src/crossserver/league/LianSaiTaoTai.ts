import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import { readNumbers } from '#core/text/lists';
import type { List } from '#kit/lists/List';
import { skinned } from '#kit/skins/skinned';
import { LeaguebattleModel } from '#net/messages/groups/LeaguebattleModel';
import { UIBase } from '#ui/UIBase';
import { battlesOf, daysAhead, month, sidesOf, today, zoneNames } from './bracket';
import { LianSaiTaoTaiRender, type Place } from './LianSaiTaoTaiRender';

/** Places in each half of the knockout's rounds, and in the lists of the revival, which begin with the second day. */
const [KNOCKOUT, REVIVAL] = [
    [8, 4, 2, 1],
    [8, 8, 6, 4, 2, 1],
];
const STATUS = { first: 1, beaten: 2, out: 3, champion: 5 } as const;
/** Until this day those who were beaten still fight. */
const LAST_REVIVAL = 20;
const HOUR = 3600;
const USUAL_TIME = 20 * HOUR;
const HELP = 2837;

const vacant = (count: number, isRevival: boolean): Place[] =>
    Array.from({ length: count }, () => ({ guild: null, isRevival }));

/** The league's brackets: the knockout, and the second chance of those who were beaten there. */
export class LianSaiTaoTai extends skinned(UIBase, 'LianSaiTaoTaiSkin') {
    /** The zone, from 0. */
    curSelect = 0;
    /** The knockout is shown, not the revival. */
    isTaotai = true;

    private get halves(): (readonly [List, List])[] {
        return [
            [this.list_taotai0_render0, this.list_taotai0_render1],
            [this.list_taotai1_render0, this.list_taotai1_render1],
            [this.list_taotai2_render0, this.list_taotai2_render1],
            [this.list_taotai3_render0, this.list_taotai3_render1],
        ];
    }

    private get revivals(): List[] {
        return [
            ...[this.list_fuhuo_render1, this.list_fuhuo_render2, this.list_fuhuo_render3],
            ...[this.list_fuhuo_render4, this.list_fuhuo_render5, this.list_fuhuo_render6],
        ];
    }

    override myCreated(): void {
        super.myCreated();
        for (const list of [...this.halves.flat(), ...this.revivals]) list.itemRenderer = LianSaiTaoTaiRender;
        for (const [at, button] of [this.txtbtn0, this.txtbtn1, this.txtbtn2, this.txtbtn3].entries())
            button.label = zoneNames()[at] ?? '';
        this.rg_zone.selectedValue = this.curSelect;
        this.hold(
            this.rg_zone.onChange(value => {
                this.curSelect = Number(value);
                this.showBrackets();
            }),
        );
        this.addHelp(this.btn_help, HELP);
        this.addAutoEventListener(() => LeaguebattleModel.ins().send9(), this.btn_enter);
        this.addAutoEventListener(() => this.turnTo(!this.isTaotai), this.btn_switch);
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.leaguebattleData);
        this.grp_taotai.visible = this.grp_fuhuo.visible = this.btn_enter.visible = false;
        LeaguebattleModel.ins().send10();
        LeaguebattleModel.ins().send12();
    }

    override update(id: number): void {
        if (id === Notif.leaguePromotionsArrived) this.redraw(this.open);
        else if (id === Notif.leagueKnockoutArrived) this.redraw(this.showBrackets);
    }

    /** On the own guild's zone, and on the bracket in which it still fights. */
    private open(): void {
        const { unionid } = gd.player;
        const league = gd.leaguebattleData;
        const own = unionid && league.haiXuanJinJiInfo.find(guild => guild?.unionId.equals(unionid));
        if (own) this.curSelect = own.saiQu - 1;
        this.rg_zone.selectedValue = this.curSelect;
        this.turnTo(today() > LAST_REVIVAL || league.getTaoTaiType() !== STATUS.beaten);
    }

    private turnTo(isTaotai: boolean): void {
        this.isTaotai = isTaotai;
        this.grp_taotai.visible = isTaotai;
        this.grp_fuhuo.visible = !isTaotai;
        this.btn_switch.label = Lang.get(isTaotai ? '复活赛' : '淘汰赛');
        this.showNext();
        this.showBrackets();
    }

    private showNext(): void {
        const league = gd.leaguebattleData;
        const isFought = ({ taotai, juesai, fuhuo }: Row<'dftime'>): boolean =>
            Boolean(this.isTaotai ? taotai || juesai : fuhuo);
        const next = daysAhead().find(isFought);
        const time = next?.taotai || (this.isTaotai && next?.juesai) || '';
        const seconds = time ? (readNumbers(time)[1] ?? 0) : USUAL_TIME;
        const minutes = String(Math.floor((seconds % HOUR) / 60)).padStart(2, '0');
        this.txt_season.text = Lang.get('第{0}赛季', league.getSeason());
        this.txt_time.text = next
            ? `${Lang.get('比赛开始时间：')}${month()}${Lang.get('月')}${next.day}${Lang.get('号')}  ${Math.floor(seconds / HOUR)}:${minutes}`
            : '';
        this.btn_enter.visible = next?.day === today() && league.getIsBiSai() && league.getTaoTaiType() !== STATUS.out;
    }

    private showBrackets(): void {
        const zone = this.curSelect + 1;
        for (const [round, lists] of this.halves.entries()) {
            const size = KNOCKOUT[round] ?? 0;
            const battles = battlesOf(round, zone);
            const places = battles && sidesOf(battles).map(guild => ({ guild, isRevival: false }));
            for (const [half, list] of lists.entries())
                list.items = places ? places.slice(half * size, (half + 1) * size) : vacant(size, false);
        }
        for (const [at, list] of this.revivals.entries()) {
            const size = REVIVAL[at] ?? 0;
            const battles = battlesOf(at + 1, zone);
            // the beaten stand at the end of each day's matches
            const places = battles && sidesOf(battles).reverse();
            list.items = places ? places.slice(0, size).map(guild => ({ guild, isRevival: true })) : vacant(size, true);
        }
        this.showWinners(zone);
    }

    private showWinners(zone: number): void {
        const { length } = gd.leaguebattleData.taoTaiBattleInfo;
        const days = Array.from({ length }, (_, at) => sidesOf(battlesOf(length - 1 - at, zone) ?? []));
        const champion = days.flat().find(({ taoTaiType }) => taoTaiType === STATUS.champion);
        const firstOf = (record: number) => sidesOf(battlesOf(record, zone)?.slice(0, 1) ?? []);
        const best = firstOf(3).find(({ taoTaiType }) => taoTaiType === STATUS.first);
        const revived = firstOf(5).find(({ taoTaiType }) => taoTaiType !== STATUS.out);
        this.txt_champion.text = champion?.unionName ?? Lang.get('虚位以待');
        this.txt_first0.text = best?.unionName ?? Lang.get('胜者第一');
        this.txt_first1.text = revived?.unionName ?? Lang.get('复活第一');
    }
}
