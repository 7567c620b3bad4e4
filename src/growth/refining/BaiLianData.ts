/*
 * Holds the refining level of each special position and answers what follows from it: table rows,
 * the set reached, its text and the red dot. setData replaces the levels and notifies the
 * listeners; everything else is worked out from them on demand. The set methods take a flag that
 * switches from the player's own levels to the record of the other player.
 */
import { cm } from '#core/cm';
import type { BaiLianContract } from '#core/contracts/BaiLianContract';
import type { In } from '#core/contracts/messages';
import { DataBase } from '#core/DataBase';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { Html } from '#core/Html';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { careerOrFirst } from '#ui/tips/careerPart';

type Step = Row<'bailianCfgs'>;
type Suit = Row<'shenzhuduanzaoSuitCfgs'>;

/** The tab of the forge. */
const TAB = 4;
/**
 * Only rows of this type are looked at when the hint is worked out.
 */
const REFINING = 1;
const [REACHED, IDLE] = [TextStyle.good, 40071];

/** How far the five special pieces are refined. The levels belong to their positions. */
export class BaiLianData extends DataBase implements BaiLianContract {
    readonly posName: Dict<string> = { 319: '法宝', 320: '守护', 321: '勋章', 322: '玉玺', 323: '军鼓' };
    readonly equipPos = [319, 320, 321, 322, 323];
    /** Position -> level; no entry: 0. */
    EquipPosData: Dict<number> = {};

    setData(record: In<13059>): void {
        // Empty beans are dropped. The whole record is replaced, so a position the message does
        // not name falls back to level 0.
        this.EquipPosData = Object.fromEntries(record.flatMap(bean => (bean ? [[bean.type, bean.level]] : [])));
        this.sendNotif(Notif.refiningSlotsChanged);
        gd.activity.sendNotif(Notif.redDotsChanged);
    }

    /** 1: the attempt succeeded. */
    qianghuaScuess(value: In<13060>): void {
        this.sendNotif(Notif.refiningResult, value);
    }

    getLevelByPos(position: number): number {
        return this.EquipPosData[position] ?? 0;
    }

    getCfgsByPos(position: number): Step[] {
        return cm.bailianCfgs[position] ?? [];
    }

    getCfgByPosLv(position: number, level: number): Step | undefined {
        return this.getCfgsByPos(position).find(row => row.level === level);
    }

    getPosCfgAttrByLv(position: number, next = true): [current: Step | undefined, next: Step | undefined] {
        const level = this.getLevelByPos(position);
        // At level 3 this gives the rows for levels 3 and 4. The second is undefined at the
        // highest level, or when the caller does not want it.
        return [this.getCfgByPosLv(position, level), next ? this.getCfgByPosLv(position, level + 1) : undefined];
    }

    getMinLv(): number {
        // A position without an entry counts as 0, so one unrefined piece holds the whole minimum
        // at 0.
        return Math.min(...this.equipPos.map(position => this.getLevelByPos(position)));
    }

    getOthePosLv(position: number): number {
        return gd.player.otherPlayer?.LingNengBaiLianBean.find(bean => bean?.type === position)?.level ?? 0;
    }

    /** Positions that the other player's record does not name do not count. */
    getOtherMinLv(): number {
        const beans = gd.player.otherPlayer?.LingNengBaiLianBean ?? [];
        const levels = beans.flatMap(bean => (bean && this.equipPos.includes(bean.type) ? [bean.level] : []));
        // Math.min of an empty list would be Infinity and would reach every set, hence the 0.
        return levels.length ? Math.min(...levels) : 0;
    }

    /** The best set that is reached; while there is none, the first one. */
    getSuitCfg(other = false): { cfg: Suit | null; active: boolean } {
        const least = other ? this.getOtherMinLv() : this.getMinLv();
        const rows = Object.values(cm.shenzhuduanzaoSuitCfgs);
        // Takes the last match in table order, which is the best set only while param rises from
        // row to row. With params 5, 10 and 15 and a minimum of 12, the row with 10 is chosen.
        const reached = rows.filter(({ param }) => param <= least).at(-1);
        return { cfg: reached ?? rows[0] ?? null, active: reached !== undefined };
    }

    /** The pieces of the set, and what it brings. */
    getAttrStr(other = false): [string, string] {
        const { cfg, active } = this.getSuitCfg(other);
        if (!cfg) return ['', ''];
        const state = Html.str(
            Lang.get(active ? '（已激活）' : '（未激活）'),
            getCol(active ? REACHED : TextStyle.bad),
        );
        // A line break follows every second piece, so they stand two to a line. Each is coloured
        // by its own level, so a set that is not reached shows which pieces hold it back.
        const pieces = readNumbers(cfg.equipid).map((position, at) => {
            const level = other ? this.getOthePosLv(position) : this.getLevelByPos(position);
            const style = level < cfg.param ? TextStyle.bad : REACHED;
            const name = `${this.posName[position] ?? ''}(${cfg.param}${Lang.get('星')}) `;
            return Html.str(name, getCol(style)) + (at % 2 ? '\n' : '');
        });
        const career = other ? gd.player.otherPlayer?.career : gd.player.career;
        // Without another player's record the career falls back to 1.
        const effect = careerOrFirst(cfg.describe, '&', career ?? 1);
        return [`${cfg.name} ${state}\n${pieces.join('')}`, Html.str(effect, getCol(active ? REACHED : IDLE))];
    }

    /** Whether a piece of material and the money for the next level are there. */
    checkUpByPos(position: number): boolean {
        const rows = this.getCfgsByPos(position);
        // If no row fits, the index is -1 and rows[-1] is undefined, so the check below answers
        // false. The next level is the row that follows in the list, so the order of the rows
        // matters.
        const at = rows.findIndex(({ type, level }) => type === REFINING && level === this.getLevelByPos(position));
        const [row, next] = [rows[at], rows[at + 1]];
        if (!row?.upgradeItems || !next) return false;
        // One piece of material is enough for the hint, though an attempt may take more.
        return gd.bag.getCount(row.upgradeItems, true) > 0 && Logic.checkCostItems(row.money);
    }

    checkHint(): boolean {
        const positions = Object.keys(cm.bailianCfgs).map(Number);
        // The tab must be open first; then a single position that can be raised is enough.
        return Logic.checkOpenLevel(UIType.SmeltPop, TAB) && positions.some(position => this.checkUpByPos(position));
    }
}
