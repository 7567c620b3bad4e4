import { cm } from '#core/cm';
import { DateUtil } from '#core/DateUtil';
import type { Dict } from '#core/Dict';
import { gd } from '#core/gd';
import { globalText } from '#core/globalValue';
import { EquipGridData } from '#core/grids/EquipGridData';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { ncm } from '#core/late';
import { meetsLevel } from '#core/logic/power';
import { ITEM } from '#core/tables/item';
import type { Row } from '#core/tables/Row';
import { type Amount, readCost, readNumbers } from '#core/text/lists';
import { BagContents } from './BagContents';
import { canMake } from './recipes';

const CHAOS_PRICES = 42870;
const ROOT_POSITIONS = 43462;
const CHAOS_SLOTS = 43463;
/** Kinds of recipes for formation eyes: to make one, and to exchange one. */
const EYES = 6001;
const EYE_EXCHANGE = 7001;
const RUNES = [171, 172, 173, 174, 175, 176, 177, 178, 179];
const CHAOS_WINDOW = 244;
const CLOTHES = 1;
const FASHION_RECIPE = '时装合成';

/** What can be paid, made or improved with what the bag holds: asked by windows and red dots. */
export class BagChecks extends BagContents {
    /** Kind of spirit root -> its positions. */
    private readonly rlTypeList: Dict<number[]> = {};
    /** "Recipe#blessing" of each recipe that was tried. */
    blessStrArr: string[] = [];

    checkEnoughCost(cost: string, showError = true): boolean {
        const isEnough = readCost(cost).every(
            ({ id, count }) => !cm.item[id] || this.getCount(id, true) >= (count || 1),
        );
        if (!isEnough && showError) ncm.err(Lang.get('消耗材料不足！'));
        return isEnough;
    }

    /** Whether a recipe of the group can be made now. */
    checkCompound(recipes: Row<'compound'>[]): boolean {
        return recipes.some(
            recipe =>
                Logic.checkCondition(recipe.condition) &&
                this.checkCompoundInGroup(recipe) &&
                !(recipe.name === FASHION_RECIPE && isOwnedForGood(recipe)),
        );
    }

    checkCompoundInGroup(recipe: Row<'compound'>): boolean {
        return canMake(this, recipe);
    }

    checkZhenYanHint(): boolean {
        return eyeRecipes(EYES).some(({ itemid1, itemid2 }) => {
            const held = readCost(itemid2).reduce((sum, { id }) => sum + this.getCount(id, true), 0);
            return held >= 2 && Logic.checkCostItems(itemid1);
        });
    }

    checkZhenYanChangeHint(): boolean {
        return eyeRecipes(EYE_EXCHANGE).some(
            ({ itemid1, itemid2 }) => readCost(itemid2).some(this.isHeld) && Logic.checkCostItems(itemid1),
        );
    }

    /** Whether so many tries failed that the next one succeeds. */
    checkBlessHint(configId: number): boolean {
        const bless = cm.compound2[configId]?.bless;
        const progress = this.getBless(configId);
        return bless !== undefined && progress !== undefined && bless <= progress;
    }

    getBless(configId: number): number | undefined {
        return this.blessStrArr.map(text => readNumbers(text)).find(([id]) => id === configId)?.[1];
    }

    checkFabaoHecheng(rows: Row<'fabaohecheng'>[]): boolean {
        return rows.some(row => this.checkFaBaoHechengByCfg(row));
    }

    checkFaBaoHechengByCfg(row: Row<'fabaohecheng'>): boolean {
        return readCost(row.cost).every(this.isHeld);
    }

    checkFaBaoAllRed(): boolean {
        return gd.union.haveUnion && Object.values(cm.fabaohecheng).some(rows => this.checkFabaoHecheng(rows));
    }

    checkRuneHint(): boolean {
        return RUNES.some(position => this.checkRuneHintBySubType(position));
    }

    /** Whether the bag holds a piece for a position that beats the worn one. */
    checkRuneHintBySubType(position: number): boolean {
        const worn = cm.item[gd.player.getEquipByPos(position)?.itemId ?? 0];
        return this.getSubtype(position).some(({ itemId }) => {
            const row = cm.item[itemId];
            if (!row || !meetsLevel(row) || (row[ITEM.sex] && row[ITEM.sex] !== gd.player.sex)) return false;
            return !worn || row[ITEM.rank] > worn[ITEM.rank];
        });
    }

    getPosListByType(type: number): number[] {
        const known = this.rlTypeList[type];
        if (known) return known;
        const positions = pairs(ROOT_POSITIONS)
            .flatMap(([position, kind]) => (Number(kind) === type ? [Number(position)] : []))
            .sort((a, b) => a - b);
        if (positions.length) this.rlTypeList[type] = positions;
        return positions;
    }

    getPosType(position: number): number {
        const entry = pairs(ROOT_POSITIONS).find(([at]) => Number(at) === position);
        return entry ? Number(entry[1]) : 1;
    }

    /** The price of a reroll, and of the better one. */
    getXilianCostByType(type: number): string[] | undefined {
        const prices = globalText(CHAOS_PRICES).split('&');
        return type === 1 ? prices.slice(0, 2) : type === 2 ? prices.slice(2, 4) : undefined;
    }

    getHundunEquipPosList(type: number): EquipGridData[] {
        return this.getPosListByType(type).map(position => {
            const worn = gd.player.getEquipByPos(position);
            if (worn) return Object.assign(worn, { param: type });
            const empty = { index: position, from: 0, isNull: true, showgird: true, showHint: false, param: type };
            return Object.assign(new EquipGridData(), empty);
        });
    }

    /** Whether a piece may be rerolled. */
    CanUpOne({ config }: EquipGridData): boolean {
        return Boolean(config?.[ITEM.chaosCondition]) && Logic.checkCondition(config?.[ITEM.chaosCondition]);
    }

    checkHundun(type: number): boolean {
        return this.getPosListByType(type).some(position => {
            const worn = gd.player.getEquipByPos(position);
            return worn !== undefined && this.CanUpOne(worn);
        });
    }

    checkHundunCost(type: number, second = false): boolean {
        const [price] = readCost(this.getXilianCostByType(type)?.[second ? 1 : 0] ?? '');
        return price !== undefined && this.isHeld(price);
    }

    updateAllHundunXilianHint(type: number): boolean {
        if (type === 1 && !Logic.checkOpenLevel(CHAOS_WINDOW, 2)) return false;
        return this.checkHundun(type) && (this.checkHundunCost(type) || this.checkHundunCost(type, true));
    }

    /** The condition of a chaos slot; -1: it has none. */
    getGridCondition(index: number): string | number {
        return pairs(CHAOS_SLOTS).find(([slot]) => Number(slot) === index)?.[1] ?? -1;
    }

    private readonly isHeld = ({ id, count }: Amount): boolean => this.getCount(id, true) >= count;
}

/** "a#b&c#d" of the global settings. */
export const pairs = (setting: number, separator = '&'): string[][] =>
    globalText(setting)
        .split(separator)
        .filter(Boolean)
        .map(entry => entry.split('#'));

const eyeRecipes = (type: number): Row<'compound2'>[] =>
    Object.values(cm.compound2).filter(row => row.type === type && Logic.checkCondition(row.condition));

/** Whether a recipe makes clothes that the player has already; those with time left can be prolonged. */
function isOwnedForGood({ product }: Row<'compound'>): boolean {
    const [itemId = 0] = readNumbers(product);
    const [titleId = 0] = readNumbers(String(cm.item[itemId]?.[ITEM.useParameter] ?? ''));
    const owned = gd.fame.titleDic[titleId];
    return owned !== undefined && cm.title[titleId]?.type === CLOTHES && owned.timeout < DateUtil.serverNow() / 1000;
}
