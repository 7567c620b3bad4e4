/*
 * Finds the boss row that belongs to the current map, then shows how many of that boss are alive
 * and how many ownership chances the player has left. `refr` must choose `cfg` before `showAlive`
 * runs, since that method reads it. Notices fall into two groups, and each redraws only the half
 * of the panel it concerns.
 */
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import { Lang } from '#core/Lang';
import { Logic } from '#core/Logic';
import { Notif } from '#core/Notif';
import { TextStyle } from '#core/registries/TextStyle';
import type { Row } from '#core/tables/Row';
import { getCol } from '#core/text/getCol';
import { readNumbers } from '#core/text/lists';
import { skinned } from '#kit/skins/skinned';
import { XuanshangModel } from '#net/messages/groups/XuanshangModel';
import { UIBase } from '#ui/UIBase';

/** The page of the trials' bosses, and their kind. */
const [PAGE, KIND] = [15, 19];
const ALIVE_NEWS: readonly number[] = [Notif.bossTotalsChanged, Notif.mapBossesArrived];
const LEFT_NEWS: readonly number[] = [Notif.serverDayChanged, Notif.bossOwnershipChanged];

/** Follows the boss of a trial. */
export class H5YuHuaShiLianCtrl extends skinned(UIBase, 'H5YuHuaShiLianSkin') {
    cfg: Row<'bossTiaoZhan'> | null = null;

    override refr(): void {
        super.refr();
        this.bindSubject(gd.serv, gd.boss, gd.xuanShang, gd.arpgInst);
        const isHere = ({ type1, mapid, condition }: Row<'bossTiaoZhan'>): boolean =>
            type1 === PAGE && Number(mapid) === gd.map.curMapId && Logic.checkCondition(condition);
        // If several rows pass, `pop` takes the last in table order; if none does, `cfg` is null
        // and the alive count is left undrawn.
        this.cfg = Object.values(cm.bossTiaoZhan).filter(isHere).pop() ?? null;
        this.showAlive();
        this.showLeft();
        if (this.cfg?.type) XuanshangModel.ins().send3(this.cfg.type);
    }

    override update(id: number): void {
        if (ALIVE_NEWS.includes(id)) this.redraw(this.showAlive);
        else if (LEFT_NEWS.includes(id)) this.redraw(this.showLeft);
    }

    private showAlive(): void {
        const { cfg } = this;
        if (!cfg) return;
        const boss = Number(cfg.showid);
        const here = gd.arpgInst.monsterPanelInfo2[gd.map.curMapId]?.monsterList ?? [];
        // Each entry reads as numbers, id first and count second. For boss 7 the entries [7, 2],
        // [8, 5] and [7, 1] add up to 3.
        const counts = here.map(readNumbers).filter(([id]) => id === boss);
        const alive = counts.reduce((sum, [, count = 0]) => sum + count, 0);
        const total = gd.xuanShang.allNumData[cfg.type];
        this.txt_name.text = cm.getMonsterConfig(boss)?.name ?? '';
        // Without totals for this type only the name is written, and the count line keeps what it
        // had.
        if (!total) return;
        const text = `${alive}/${total.totalCount}`;
        this.txt_count.runs = [
            { text: Lang.get('剩余BOSS：') },
            { text, color: getCol(alive > 0 ? TextStyle.good : TextStyle.bad) },
        ];
    }

    private showLeft(): void {
        const { bossnum, bossbuynum } = gd.boss;
        const [, , , , free] = gd.boss.getGlobalByBossType(KIND);
        const [used, bought] = [bossnum[KIND]?.affiliationCount, bossbuynum[KIND]?.bugAffiliationCount];
        // A missing number must not pass for a real one, so `left` is 0 until all three are there.
        // With 2 free, 1 bought and 1 used it is 2; with 3 used it is 0 and the other text
        // appears.
        const isKnown = free !== undefined && used !== undefined && bought !== undefined;
        const left = isKnown ? free + bought - used : 0;
        this.txt_left.text = left > 0 ? Lang.get('归属次数：{0}', left) : Lang.get('当前无归属次数\n无法获得BOSS奖励');
    }
}
