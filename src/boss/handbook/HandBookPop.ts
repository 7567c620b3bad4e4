/*
 * Gathers five pages in one tabbed window and keeps the red hints on its tabs up to date. When
 * challenge counts change, it redraws just the hints; other notices go on to PopCommon.
 */
import { gd } from '#core/gd';
import { Notif } from '#core/Notif';
import { PopCommon } from '#ui/PopCommon';
import { TouWangTiaoZhanPanel } from '../maps/TouWangTiaoZhanPanel';
import { BossTuLuView } from './BossTuLuView';

/** The handbook: tomb raiding, rarities, sky coffins and the dice king. */
export class HandBookPop extends PopCommon {
    /**
     * Hints are functions, so they read gd when called, not when the window is made.
     */
    protected override readonly tabs = [
        { title: '摸金', page: 'MojinPanel', hint: () => gd.mojin.checkMojinHint() },
        { title: '珍宝', page: 'TuLuInfo', hint: () => gd.tulu.checkCangBaoGeHint() },
        { title: '天棺', page: BossTuLuView, hint: () => gd.boss.chechTianGuanRed() },
        { title: '骰王', page: 'ZhiZunShaiWangPanel' },
        { title: '秘境', page: TouWangTiaoZhanPanel },
    ];

    override refr(): void {
        super.refr();
        this.bindSubject(gd.boss);
    }

    override update(id: number, data?: unknown): void {
        if (id === Notif.challengeCountsChanged) this.redraw(this.updaRedHint);
        else super.update(id, data);
    }
}
