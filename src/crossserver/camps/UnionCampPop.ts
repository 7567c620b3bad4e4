/*
 * Frames the camp pages as tabs and keeps their red dots up to date. The hints are functions, so
 * the dots can be worked out afresh whenever listed news arrives from the subjects bound in
 * `refr`. A caller may also name a tab to start on through the window's arguments.
 */
import { gd } from '#core/gd';
import { Notif, TASK_NEWS } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { UnionCampPanel } from './UnionCampPanel';

/**
 * Indexes into `tabs`; reordering the tabs means changing these bounds too.
 */
const PRESTIGE = 1;
const LAST_NAMED = 3;
const DOTS: readonly number[] = [
    ...TASK_NEWS,
    ...[Notif.bagChanged, Notif.equipChanged, Notif.campEquipLevelsChanged, Notif.prestigeChanged],
    Notif.redDotsChanged,
];

const hasPrestige = (): boolean =>
    gd.weiwang.getLevelUpHint() || gd.weiwang.getLingQuHint() || gd.weiwang.getTaskHint();

/** The two camps: the court, and the rivers and lakes. */
export class UnionCampPop extends PopCommon {
    protected override readonly tabs = [
        { title: '阵营', page: UnionCampPanel },
        { title: '威望', page: 'WeiWangPanel', hint: hasPrestige },
        { title: '灵装', page: 'LingEquip' },
        { title: '铸魂', page: '' },
        {
            title: '强化',
            page: 'LingzhuangStrengthPanel',
            hint: () => gd.lingzhuangStrength.checkAllLingZhuangEquipRed(),
        },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.weiwang, gd.task, gd.bag, gd.lingzhuangStrength);
        // A missing argument becomes NaN, which fails both comparisons, so the selection is left
        // alone; 0 and 4 are passed over in the same way.
        const wanted = Number(this.opd.args[3]);
        if (wanted >= PRESTIGE && wanted <= LAST_NAMED) this.onRadioSelected(wanted);
    }

    override update(id: number): void {
        if (DOTS.includes(id)) this.redraw(this.updaRedHint);
    }
}
