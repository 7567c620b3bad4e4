import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { Notif } from '#core/Notif';
import type { Row } from '#core/tables/Row';
import type { CheckBox } from '#kit/CheckBox';
import type { Group } from '#kit/Group';
import type { RendererClass } from '#kit/lists/ItemRenderer';
import type { List } from '#kit/lists/List';
import type { Scroller } from '#kit/lists/Scroller';
import { RadioButton } from '#kit/RadioButton';
import { RadioGroup } from '#kit/RadioGroup';
import { needs } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { UIMonsterAnimation } from '#ui/previews/UIMonsterAnimation';
import { BagEquipRender } from '#ui/slots/BagEquipRender';
import { UIBase } from '#ui/UIBase';
import type { BossRow } from '../model/bossRows';
import { firstNumber } from '../model/monsters';
import { BossChallengeRender } from './BossChallengeRender';
import { type GradeSettings, readGrades } from './grades';
import { standIn } from './monsterStage';
import { listRows } from './order';
import { rewardSlots } from './rewards';

interface Parts {
    _list: List;
    scro: Scroller;
    scro_grades: Scroller;
    reward_list: List;
    model_gro: Group;
}

/** How wide the tabs of so many grades are. Of more than three the last one in view is cut: there are others. */
const TAB_WIDTHS: Readonly<Record<number, number>> = { 1: 132, 2: 132, 3: 97 };
const NARROW_TAB = 88;
/** What a long label needs to stay in one line: its margins, and each character. */
const [MARGINS, CHARACTER] = [18, 14];

/** A list of bosses by grade; beside it, what the chosen one looks like and may leave. Every other page of bosses builds on it. */
export abstract class BossListPage extends needs<Parts>()(UIBase) {
    /** The row that is chosen wherever it is listed; 0: none. */
    listSelect = 0;
    /** The grade that is shown. */
    selectRadioValue = 1;
    _listIndex = 0;
    cfg: BossRow | null = null;
    protected abstract readonly type1: number;
    protected readonly grades: GradeSettings | null = null;
    protected readonly cell: RendererClass = BossChallengeRender;
    private readonly animation = new UIMonsterAnimation();

    override myCreated(): void {
        super.myCreated();
        this._list.itemRenderer = this.cell;
        this.reward_list.itemRenderer = BagEquipRender;
        this.hold(this._list.onItemTap(row => this.choose(row as BossRow)));
        const { pinBox } = this;
        if (pinBox) this.hold(pinBox.onChange(() => this.pin()));
    }

    override refr(): void {
        super.refr();
        this.bindSubject(gd.xuanShang, gd.player);
        const [grade, row] = this.askedFor();
        this.selectRadioValue = grade || this.rememberedGrade;
        this.listSelect = row || this.listSelect;
        this._listIndex = 0;
        this.cfg = null;
        this.updateRadioBtn();
        this.updateList();
        this.updateInfo();
        XuanshangModel.ins().send6();
        this.askCounts();
    }

    override update(id: number, _data?: unknown): void {
        if (id === Notif.bossTotalsChanged) this.redraw(this.relist);
        else if (id === Notif.pinnedBossesChanged) this.redraw(this.relist);
        else if (id === Notif.levelChanged) this.redraw(this.rise);
    }

    override dispose(): void {
        super.dispose();
        this.animation.dispose();
    }

    /** The tabs of the grades that are open to the player. */
    updateRadioBtn(): void {
        const { gradeTabs, grades } = this;
        if (!gradeTabs || !grades) return;
        const all = readGrades(grades);
        const { selectRadioValue: shown, rememberedGrade } = this;
        const isOpen = all.some(grade => grade.isOpen && grade.value === shown);
        if (!isOpen && shown === rememberedGrade) this.selectRadioValue = this.rememberedGrade = 1; // links lead to any grade
        gradeTabs.removeChildren();
        const group = new RadioGroup();
        const open = all.filter(grade => grade.isOpen);
        const narrowest = TAB_WIDTHS[open.length] ?? NARROW_TAB;
        for (const { value, label } of open) {
            const tab = new RadioButton(label, 'tab_off');
            const width = Math.max(narrowest, MARGINS + CHARACTER * label.length);
            Object.assign(tab, { value, group, width, height: 38, selected: value === this.selectRadioValue });
            gradeTabs.addChild(tab);
            if (tab.selected) this.later(0, () => this.scro_grades.reveal(tab));
        }
        group.onChange(value => this.chooseGrade(Number(value)));
    }

    /** Lists the bosses anew. Where there are none, everything stays as it was. */
    updateList(): void {
        const rows = this.findRows();
        if (!rows.length) return;
        const wanted = rows.findIndex(({ type }) => type === this.listSelect);
        const shown = this.cfg ? rows.indexOf(this.cfg) : -1;
        this._listIndex = wanted >= 0 ? wanted : shown >= 0 ? shown : this._listIndex;
        const isOther = rows[this._listIndex] !== this.cfg;
        this.cfg = rows[this._listIndex] ?? null;
        this._list.items = rows;
        this._list.selectedIndex = this.cfg ? this._listIndex : -1;
        if (isOther) this.later(0, () => this._list.reveal(this._listIndex)); // else the player may be looking around
    }

    /** Shows the chosen boss. */
    updateInfo(): void {
        const { cfg, pinBox } = this;
        if (!cfg) return;
        this.reward_list.items = this.rewardsOf(cfg);
        if (pinBox) pinBox.selected = Boolean(gd.xuanShang.shoulingtopdic[cfg.type]);
        const monsterId = firstNumber(cfg.showid);
        standIn(this.model_gro, this.animation, monsterId);
        const monster = cm.getMonsterConfig(monsterId);
        if (monster) this.describe(cfg, monster);
    }

    /** The grade and the row that it was opened with; 0: none. */
    protected askedFor(): [grade: number, row: number] {
        const [, grade = 0, row = 0] = this.opd.args.map(Number);
        return [grade, row];
    }

    /** Where the tabs of the grades go. */
    protected get gradeTabs(): Group | null {
        return null;
    }

    protected get pinBox(): CheckBox | null {
        return null;
    }

    /** The grade that the player chose last, on whatever page that was. */
    protected get rememberedGrade(): number {
        return gd.boss.bossSel;
    }

    protected set rememberedGrade(grade: number) {
        gd.boss.bossSel = grade;
    }

    protected findRows(): BossRow[] {
        return listRows(this.type1, this.selectRadioValue);
    }

    protected rewardsOf({ showReward, mark }: BossRow): GridData[] {
        return rewardSlots(showReward, mark);
    }

    /** The texts about the chosen boss. */
    protected abstract describe(row: BossRow, monster: Row<'monster'>): void;

    /** The list stands: asks how many bosses of the chosen row live on which map. */
    protected askCounts(): void {
        if (this.cfg) this.askAbout(this.cfg);
    }

    /** The same of a row that has just been chosen. */
    protected askAbout({ type }: BossRow): void {
        XuanshangModel.ins().send3(type);
    }

    /** More or fewer bosses live, or others are pinned. */
    protected relist(): void {
        this.updateList();
        this.updateInfo();
        this.askCounts();
    }

    /** Further grades, bosses and ways may be open now. */
    private rise(): void {
        this.updateRadioBtn();
        this.relist();
    }

    protected choose(row: BossRow): void {
        this.listSelect = row.type;
        this.cfg = row;
        this._listIndex = this._list.selectedIndex = this._list.items.getItemIndex(row);
        this.updateInfo();
        this.askAbout(row);
    }

    private chooseGrade(grade: number): void {
        this.rememberedGrade = this.selectRadioValue = grade;
        this._listIndex = 0;
        this.updateList();
        this.updateInfo();
        this.askCounts();
    }

    protected pin(): void {
        const { cfg } = this;
        if (cfg) XuanshangModel.ins().send8(cfg.type, !gd.xuanShang.shoulingtopdic[cfg.type]);
    }
}
