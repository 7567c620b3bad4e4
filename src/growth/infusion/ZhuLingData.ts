/*
 * Keeps the player's infusion levels and answers what each position gives, costs and is called. A
 * record from the server replaces the levels and is announced by a notification; the questions are
 * answered afresh from levels and tables. A position's row is found by its current level, and
 * prices, limits and texts hang on that row. sendLoginReq has to run before checkHint can find
 * anything, as it fills the list of positions.
 */
import { cm } from '#core/cm';
import type { In } from '#core/contracts/messages';
import type { ZhuLingContract } from '#core/contracts/ZhuLingContract';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readCost } from '#core/text/lists';
import { ZhulingModel } from '#net/messages/groups/ZhulingModel';
import { careerOrFirst } from '#ui/tips/careerPart';
import { attributesIn } from '../shared/attributes';

type Step = Row<'zhulingCfgs'>;

const NAMES = 42992;
const [ACTIVE, IDLE] = [TextStyle.good, TextStyle.bad];
const ORANGE = 16_740_864;
/** Whose levels are asked for. */
const [OWN, OTHER] = [2, 4];
/** So many lines stand in the first of two columns. */
const COLUMN = 5;

/** Infusion of equipment's positions with spirit. */
export class ZhuLingData extends DataBase implements ZhuLingContract {
    levelData: In<237002> = [];
    /**
     * Keys of the table, hence strings; checkHint turns them into numbers.
     */
    POS_LIST: string[] = [];

    override sendLoginReq(): void {
        ZhulingModel.ins().send1();
        this.POS_LIST = Object.keys(cm.zhulingCfgs);
    }

    resovleData(record: In<237002>): void {
        // Replaced as a whole, not merged: a position missing in the new record is at level 0.
        this.levelData = record;
        this.sendNotif(Notif.infusionChanged);
    }

    resoveFail(): void {
        ncm.err(Lang.get('注灵失败！'));
        // The levels are unchanged, but listeners still get the notification and can redraw.
        this.sendNotif(Notif.infusionChanged);
    }

    getlvByPos(position: number): number {
        return levelIn(this.levelData, position);
    }

    getcfgsByPos(position: number): Step[] {
        return cm.zhulingCfgs[position] ?? [];
    }

    getcfgLvByPos(position: number): Step | null {
        return this.rowAt(position, this.getlvByPos(position));
    }

    /**
     * The last level is the one whose row names no items. A position without a row counts as
     * finished, too.
     */
    isMax(position: number): boolean {
        return !this.getcfgLvByPos(position)?.itemsId;
    }

    /**
     * Gives the row of the current level, not of the next: the price of a step stands on the row
     * it starts from.
     */
    getUpCfg(position: number): Step | null {
        const row = this.getcfgLvByPos(position);
        return row?.itemsId ? row : null;
    }

    /** What is bound does not count here. */
    canUPone(position: number): boolean {
        const row = this.getUpCfg(position);
        // Only the first entry of the price is compared with the bag; without one the answer is
        // false.
        const [price] = readCost(row?.itemsId ?? '');
        return (
            price !== undefined && Logic.checkCondition(row?.mapCondition) && gd.bag.getCount(price.id) >= price.count
        );
    }

    checkHint(): boolean {
        return this.POS_LIST.some(position => this.canUPone(Number(position)));
    }

    getPosName(position: number): string {
        // Entries are parted by & and number and name by #: in '1#A&5#B' position 5 is called B.
        // An unknown position gets an empty name.
        const names = globalText(NAMES).split('&');
        return names.map(entry => entry.split('#')).find(([at]) => Number(at) === position)?.[1] ?? '';
    }

    /** Number of active lines -> the level that first reaches it. */
    getCounts(position: number): Dict<number> {
        const counts: Dict<number> = {};
        let most = 0;
        // Needs the rows in rising order of level. Counts of 1, 1, 2, 4 at levels 0 to 3 give {1:
        // 0, 2: 2, 4: 3}; a count that is jumped over, here 3, has no entry.
        for (const { count, level } of this.getcfgsByPos(position)) {
            if (count <= most) continue;
            most = count;
            counts[count] = level;
        }
        return counts;
    }

    /** What a position gives, in two columns; lines that are not active yet name the level that brings them. */
    getColAttrByPos(position: number): [string, string] {
        const row = this.getcfgLvByPos(position);
        if (!row) return ['', ''];
        const counts = this.getCounts(position);
        // Both colourings are made for all lines, and each line then takes the one it needs.
        const [active, idle] = [ACTIVE, IDLE].map(style => this.linesOf(position, row, getCol(style)));
        const lines = (active ?? []).map((line, at) => {
            if (at < row.count) return line;
            const level = counts[at + 1] ?? counts[at + 2] ?? 0;
            return (idle?.[at] ?? '') + Html.str(Lang.get('(+{0}激活)', level), getCol(IDLE));
        });
        return [lines.slice(0, COLUMN).join('\n'), lines.slice(COLUMN).join('\n')];
    }

    getChosePosLvCfg(position: number, who: number): [text: string, level: number] | null {
        // Any other value of `who` finds no list, which leads to level 0 and null, just as a
        // position that is not infused does.
        const levels = { [OWN]: this.levelData, [OTHER]: gd.player.otherPlayer?.ZhuLinglevel }[who];
        const level = levelIn(levels ?? [], position);
        const row = level ? this.rowAt(position, level) : null;
        // Only active lines are given here, all in one colour and without a hint at later levels.
        return row && [this.linesOf(position, row, ORANGE).slice(0, row.count).join('\n'), level];
    }

    private rowAt(position: number, level: number): Step | null {
        return this.getcfgsByPos(position).find(row => row.level === level) ?? null;
    }

    /** A heading, and the attributes line by line. */
    private linesOf(position: number, { tips, show }: Step, colour: number): string[] {
        // `show` may hold several parts joined by &, from which careerOrFirst picks one by the
        // player's career.
        const attributes = attributesIn(careerOrFirst(show, '&', gd.player.career), 0, colour);
        return [Html.str(this.getPosName(position) + tips, colour), ...attributes.split('<br>').filter(Boolean)];
    }
}

/**
 * Entries may be empty and are passed over; if a position came twice, the first would count.
 */
const levelIn = (list: In<237002>, position: number): number =>
    list.find(entry => entry?.type === position)?.level ?? 0;
