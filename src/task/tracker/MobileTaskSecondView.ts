import { CommonUtils } from '#core/CommonUtils';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { uim } from '#core/late';
import { UIType } from '#core/registries/UIType';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { ItemRendererBase } from '#ui/ItemRendererBase';

interface GuideCount {
    left: () => number;
    /** Where a tap leads. */
    go?: () => void;
    /** It only decides whether the row shows. */
    isSilent?: boolean;
    /** Never red. */
    isCalm?: boolean;
}

const mapCount = (key: number) => (): number => gd.boss.arpgMapInfo[key]?.curNum ?? 0;
const materials = (): number =>
    [28001, 28002, 28003, 28004].reduce((sum, key) => sum + (gd.boss.dupCountData[key] ?? 0), 0);

/** To a boss of the table, or to who hands out the carts of the escort. */
const travel = (row: number) => (): void =>
    void Logic.deliverToFindNpc(readNumbers(cm.bossTiaoZhan[row]?.deliver ?? '')[0] ?? 0, true);

const [TREASURE_MAP, ESCORT] = [4615, 404];

function openMaps(): void {
    if (gd.bag.getCount(TREASURE_MAP) > 0) uim.show(UIType.BagPop);
    else CommonUtils.quickGetItem(TREASURE_MAP);
}

/** Guide type -> how often the player may do it today. */
const COUNTS: Readonly<Record<number, GuideCount>> = {
    1: { left: () => gd.cangbaotu.cbtLeftCount, go: openMaps },
    2: { left: () => gd.yabiao.emsMaxNum - gd.yabiao.emsNum, go: travel(ESCORT) },
    10: { left: () => gd.yabiao.emsMaxNumKf - gd.yabiao.emsNumKf, go: travel(ESCORT) },
    4: { left: mapCount(1), go: () => uim.show(UIType.BossARPGListPop) },
    8: { left: mapCount(6) },
    9: { left: mapCount(7) },
    11: { left: () => gd.boss.lumodupNum, isSilent: true },
    14: { left: materials },
    20: { left: () => gd.boss.getYsValleyCount(401), go: travel(401), isCalm: true },
    21: { left: () => gd.boss.getYsValleyCount(402), go: travel(402), isCalm: true },
};
/** It has no count, and is drawn anew each time. */
const UNCOUNTED = 15;
const [LEFT, NONE, TEXT, LINK] = [28, 29, 31, 32];

/** Whether a guide row shows: some go once their count is used up. */
export function checkshowlist1({ disappear, type }: Row<'taskguide'>): boolean {
    const count = COUNTS[type];
    return disappear !== 1 || !count || count.left() > 0;
}

/** Something to do every day. */
export class MobileTaskSecondView extends skinned(ItemRendererBase<Row<'taskguide'>>, 'MobileTaskSecondViewSkin') {
    /** The count that was shown last. */
    oldnum = -1;

    protected override toInitUIInfo(): void {
        this.touchEnabled = true;
        this.onTap(() => COUNTS[this.data?.type ?? 0]?.go?.());
        this.on('press', () => this.touchb());
        for (const end of ['release', 'releaseOutside'] as const) this.on(end, () => this.touche());
    }

    protected override toInitDataBase(): void {
        this.checktype();
        this.settype();
    }

    touchb(): void {
        this.bg0.visible = true;
    }

    touche(): void {
        this.bg0.visible = false;
    }

    /** Whether the count has changed since this was asked last. */
    checktype(): boolean {
        const type = this.data?.type ?? 0;
        const count = COUNTS[type]?.left() ?? 0;
        const isNew = type === UNCOUNTED || count !== this.oldnum;
        this.oldnum = count;
        return isNew;
    }

    settype(): void {
        const { data } = this;
        if (!data) return;
        const count = COUNTS[data.type];
        const left = count?.left() ?? 0;
        const style = left === 0 && !count?.isCalm ? NONE : LEFT;
        this.txt_title.text = data.title;
        this.txt_desc.runs = [
            { text: data.h5Title, color: getCol(TEXT) },
            { text: data.name, color: getCol(LINK), underline: true },
            ...(count && !count.isSilent ? [{ text: Lang.get('  {0}次', left), color: getCol(style) }] : []),
        ];
    }
}
