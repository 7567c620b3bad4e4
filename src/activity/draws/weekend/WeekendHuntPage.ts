import { BoxUtil } from '#core/BoxUtil';
import { cm } from '#core/cm';
import { gd } from '#core/gd';
import type { GridData } from '#core/grids/GridData';
import { readCost, readNumbers } from '#core/text/lists';
import { ActivityPage } from '../../ActivityPage';
import { enterHunt } from '../../hunts/enterHunt';
import { shownRewards } from '../shownRewards';

/** Whoever has this, or its title, is led to another entrance. */
const [PASS, TITLES] = [30_000_924, 2];

const hasPass = (): boolean =>
    gd.bag.getCount(PASS, true) > 0 ||
    Object.keys(gd.fame.titleDic).some(id => {
        const title = cm.title[Number(id)];
        return title?.type === TITLES && readCost(String(title.needItem)).some(({ id: item }) => item === PASS);
    });

/** Base of the pages that lead to the weekend's hunt on a map. */
export abstract class WeekendHuntPage extends ActivityPage {
    /** The hunt and two entrances, or a window, its tabs and an entrance. */
    protected get link(): readonly number[] {
        return readNumbers(String(this.actMsg.link ?? ''));
    }

    protected rewards(iconBg: string): GridData[] {
        return shownRewards(this.actMsg.id).flatMap(({ itemId }) => {
            const grid = BoxUtil.getOne(itemId);
            return grid ? Object.assign(grid, { iconBg }) : [];
        });
    }

    protected go(): void {
        const [hunt = 0, entrance = 0, other = 0] = this.link;
        const place = this.link.length > 2 && hasPass() ? other : entrance;
        enterHunt(this.link.length > 1 ? (cm.activitys[hunt] ?? null) : gd.xunbao.xunbaoWaAct, place);
    }
}
